namespace Hexhold.Animation;

/// <summary>What a live effect does when its spawner turns to another view direction.</summary>
public enum OnDirChangeActions : byte
{
    NoAction,
    Reposition,
    Respawn,
}
