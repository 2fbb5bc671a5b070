namespace Hexhold.DevTools;

/// <summary>The empty page for the world map.</summary>
public sealed class CheatPanel_HexMap : CheatPanel;
