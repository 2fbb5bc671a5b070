namespace Hexhold.CellScrolling;

/// <summary>A plain scroll view, for a list beside a <see cref="CellScroller"/> that needs no recycling.</summary>
public sealed class CellScrollerRect : ScrollView;
