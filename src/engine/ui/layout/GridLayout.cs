/*
 * Derives a grid's rows from its column count, which can depend on the rectangle's current width,
 * so the width must be settled before heights are measured or arranged.
 */
namespace Hexhold.Engine;

/// <summary>Places children in equal cells, row by row.</summary>
public sealed class GridLayout : LayoutGroup
{
    public GridLayout() => Alignment = Align.TopLeft;

    public Vector2 CellSize { get; set; } = new(100);

    public Vector2 Spacing { get; set; }

    /// <summary>0 takes as many as fit the width.</summary>
    public int Columns { get; set; }

    /// <summary>
    /// Adding one gap to the width makes up for the last cell having none: at width 320, with cells
    /// of 100 and gaps of 10, 330.01 / 110 gives 3. The 0.01 keeps rounding from losing a column
    /// that fits exactly.
    /// </summary>
    private int ColumnCount =>
        Columns > 0
            ? Columns
            : Math.Max(1, (int)((InnerSize(Layout.X) + Spacing.X + 0.01f) / (CellSize.X + Spacing.X)));

    internal override float Measure(int axis)
    {
        var count = Members().Count;
        var cells = axis == Layout.X ? Math.Min(ColumnCount, count) : (count + ColumnCount - 1) / ColumnCount;
        return cells * CellSize[axis] + Math.Max(cells - 1, 0) * Spacing[axis] + Padding.Total[axis];
    }

    internal override void Arrange(int axis)
    {
        var start = StartOf(Measure(axis) - Padding.Total[axis], axis);
        var members = Members();
        for (var i = 0; i < members.Count; i++)
        {
            var cell = axis == Layout.X ? i % ColumnCount : i / ColumnCount;
            Place(members[i], axis, start + cell * (CellSize + Spacing)[axis], CellSize[axis], resize: true);
        }
    }
}
