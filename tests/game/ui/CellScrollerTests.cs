/*
 * Drives a cell list with simulated drags and wheel turns and checks where its cells lie on the
 * screen. Open builds the list over a Rows controller and must run first, since the other helpers
 * read _list. Drag and Wheel advance the frames and call AssertSeamless after each one, which
 * compares the cells measured by Shown with the sizes and count in _rows. A test that gives the
 * list a different controller can't rely on them afterwards.
 */
using Hexhold.CellScrolling;

namespace Hexhold.Tests.UI;

public sealed class CellScrollerTests : UiTest
{
    private const float Length = 500;
    private const float Spacing = 10;
    /// <summary>
    /// Lead is the padding before the first cell and Trail the one after the last; as they differ,
    /// a mix-up of the two ends shows.
    /// </summary>
    private const float Lead = 5;
    private const float Trail = 25;

    private readonly Rows _rows = new();
    private CellScroller _list = null!;

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void DraggingAndTheWheelWalkTheWholeListWithAFewViews(bool isVertical)
    {
        Open(isVertical);
        List<bool> moves = [];
        _list.scrollingStateChanged += (_, isMoving) => moves.Add(isMoving);
        Assert.Equal((0, Lead), (Shown()[0].Index, Shown()[0].From));

        // Cells 0 to 2 end at 5 + 30 + 10 + 55 + 10 + 80 = 190, so a drag of 200 pushes them out
        // of view even without coasting.
        Drag(isVertical ? new(0, 200) : new(-200, 0));
        Until(() => !_list.isScrolling);
        Assert.Equal([true, false], moves);
        Assert.True(Shown()[0].Index > 2);

        Wheel(-2, times: 80);
        Assert.Equal(199, Shown()[^1].Index);
        Assert.Equal(Length - Trail, Shown()[^1].To, 0.1f);
        Wheel(500, times: 1);
        Assert.Equal(0, Shown()[0].Index);
        // Inactive labels count too, so this limits the views kept in existence, shown or parked,
        // after a walk through 200 cells.
        Assert.InRange(_list.GetAllInChildren<Label>(includeInactive: true).Length, 8, 26);
    }

    [Theory]
    [InlineData(true, 200)]
    [InlineData(false, 200)]
    [InlineData(true, 2)]
    public void ALoopWrapsBothWaysEvenWhenItIsShorterThanTheViewport(bool isVertical, int count)
    {
        // Two cells with their gaps take 30 + 10 + 55 + 10 = 105 of the 500, so the loop has to
        // show the same index several times at once.
        _rows.Count = count;
        Open(isVertical, loop: true);
        var start = Shown();
        Wheel(3, times: 4);
        Assert.All(Shown(), cell => Assert.InRange(cell.Index, count - 35, count - 1));
        Wheel(-3, times: 4);
        Assert.Equal(start, Shown());
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(20, 2000)]
    public void ALoopOfCellsWithoutLengthOrWithHugeGapsComesToAnEnd(float size, float spacing)
    {
        (_rows.Count, _rows.SizeOf) = (3, _ => size);
        Open(isVertical: false, loop: true);
        _list.CellSpacing = spacing;
        // Wheel can't be used here, because AssertSeamless expects gaps of 10 and a covered
        // viewport. With no length and no gap, adding up sizes never fills the viewport, so the
        // filling has to end by the number of cells.
        Input.ReportWheel(-6);
        Step();
        Assert.InRange(_list.visibleCellsCount, 1, 3);
    }

    [Fact]
    public void TheOriginCellKeepsItsSnapPointWhenSizesChangeAndTheListDoesNotJumpLater()
    {
        Open(isVertical: false, snap: 0.5f, origin: 50);
        Assert.Equal(Length / 2, MiddleOf(50));
        var before = MiddleOf(51);
        // Cell 50 is 80 long and 51 is 30, so 51 has its middle at 250 + 40 + 10 + 15 = 315.
        // Making it the origin must not move it, and when it grows to 100 it has to spread evenly
        // around 315.
        _list.ResetOriginCellIndex(51);
        Step();

        _rows.SizeOf = index => 70 + index % 2 * 30;
        _list.controller = _rows;
        Step();
        Assert.Equal(before, MiddleOf(51));
        Wheel(-3, times: 3);
        Wheel(3, times: 3);
        Assert.Equal(before, MiddleOf(51));

        float MiddleOf(int index) =>
            Shown().Where(cell => cell.Index == index).Select(cell => (cell.From + cell.To) / 2).Single();
    }

    [Fact]
    public void ANewControllerRefillsTheParkedViewsAndAShortListRestsAtItsStart()
    {
        Open(isVertical: true);
        Wheel(-3, times: 5);
        var parked = _list.visibleCellsCount;
        // Follows the events from the current count: with 8 cells in view, 8 leaving and 2
        // arriving end at 2. An old cell that left without an event would make the sum too high.
        _list.cellVisibilityChanged += (_, cell) => parked += cell.isVisible ? 1 : -1;
        _list.controller = new Rows { Count = 2, Prefix = "new " };
        Step();
        Assert.Equal(["new 0", "new 1"], _list.GetAllInChildren<Label>().Select(label => label.Text).Order());
        Assert.Equal((2, Lead), (parked, Shown()[0].From));

        _list.controller = new Rows { Count = 0 };
        Step();
        Assert.Empty(_list.GetAllInChildren<Label>());
    }

    private void Open(bool isVertical, bool loop = false, float snap = 0, int origin = 0)
    {
        _list = NewCanvas()
            .AddRect("List")
            .Sized(Length, Length)
            .Solid()
            .Add(
                new CellScroller
                {
                    Vertical = isVertical,
                    Loop = loop,
                    CellSpacing = Spacing,
                    ScrollPadding = new(Lead, Lead, Trail, Trail),
                    ScrollSnapOffset = snap,
                    CellSnapOffset = snap,
                    UseSpacingForSnap = true,
                    controller = _rows,
                }
            );
        // Set before the first step, so the list already opens at this cell.
        _list.ResetOriginCellIndex(origin);
        Input.ReportMove(Screen.Size / 2);
        Step();
    }

    private void Drag(Vector2 by)
    {
        Input.ReportButton(true);
        for (var frame = 0; frame <= 10; frame++)
        {
            Input.ReportMove(Screen.Size / 2 + by * frame / 10);
            Step();
            AssertSeamless();
        }
        Input.ReportButton(false);
        Step();
    }

    private void Wheel(float notches, int times)
    {
        for (var i = 0; i < times; i++)
        {
            Input.ReportWheel(notches);
            Step();
            AssertSeamless();
        }
    }

    private void AssertSeamless()
    {
        var cells = Shown();
        // The first cell may start one gap late, and the last may stop at the trailing padding,
        // 500 - 25 = 475.
        Assert.True(
            cells[0].From <= Spacing + 0.1f && cells[^1].To >= Length - Trail - 0.1f,
            "The viewport is not covered."
        );
        Assert.All(cells, cell => Assert.Equal(_rows.SizeOf(cell.Index), cell.To - cell.From, 0.1f));
        foreach (var (cell, next) in cells.Zip(cells.Skip(1)))
        {
            // The remainder lets index 0 follow the last one in a loop.
            Assert.Equal((cell.Index + 1) % _rows.Count, next.Index);
            Assert.Equal(Spacing, next.From - cell.To, 0.1f);
        }
    }

    /// <summary>What is on the screen, measured from the viewport's top or left edge.</summary>
    private List<(int Index, float From, float To)> Shown()
    {
        var view = _list.Rect.ScreenRect;
        return [.. _list.GetAllInChildren<Label>().Select(Measure).OrderBy(cell => cell.From)];

        (int Index, float From, float To) Measure(Label label)
        {
            var rect = label.Rect.ScreenRect;
            // Screen y grows upwards, so a vertical list is measured down from the top edges.
            var (from, size) = _list.isVertical ? (view.YMax - rect.YMax, rect.Height) : (rect.X - view.X, rect.Width);
            return (int.Parse(label.Text.Split(' ')[^1]), MathF.Round(from, 1), MathF.Round(from + size, 1));
        }
    }

    private sealed class Rows : ICellsController
    {
        /// <summary>
        /// Static, so a second Rows offers the same templates and the views made for the first can
        /// serve it too.
        /// </summary>
        private static readonly Template<Label> Plain = new(() => new RectObject("Plain").Add<Label>());
        private static readonly Template<Label> Heading = new(() => new RectObject("Heading").Add<Label>());

        public int Count { get; set; } = 200;
        public string Prefix { get; init; } = "";
        public Func<int, float> SizeOf { get; set; } = index => 30 + index % 3 * 25;

        public int GetCellsCount(CellScroller scroller) => Count;

        public float GetCellSize(CellScroller scroller, int index) => SizeOf(index);

        public (Template, Type) GetCellTemplate(CellScroller scroller, int index) =>
            (index % 5 == 0 ? Heading : Plain, typeof(Label));

        public void PopulateCell(Cell cell)
        {
            // Fails if a recycled view of one template is handed to a cell that needs the other.
            Assert.Equal(cell.index % 5 == 0 ? "Heading" : "Plain", cell.CellRect.Name);
            ((Label)cell.View!).Text = Prefix + cell.index;
        }
    }
}
