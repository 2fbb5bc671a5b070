namespace Hexhold.CellScrolling;

/// <summary>Marks the component that shows one cell of a <see cref="CellScroller"/>.</summary>
public interface ICellView;
