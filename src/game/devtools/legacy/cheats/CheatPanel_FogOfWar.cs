namespace Hexhold.DevTools;

/// <summary>The empty page for the fog of war.</summary>
public sealed class CheatPanel_FogOfWar : CheatPanel;
