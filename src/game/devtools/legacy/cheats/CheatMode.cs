namespace Hexhold.DevTools;

/// <summary>The frame of a cheat menu. The game has no cheats: neither this nor its pages do anything.</summary>
public sealed class CheatMode : Component
{
    internal CheatPanel[] _panels = [];
}
