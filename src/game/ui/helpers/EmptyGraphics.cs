namespace Hexhold.UI;

/// <summary>Draws nothing, yet catches the pointer.</summary>
public sealed class EmptyGraphics : HitArea;
