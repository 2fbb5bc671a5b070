namespace Hexhold.CellScrolling;

// The layout pass. Every span follows from the origin cell's; a row runs to the right and a column downwards.
public sealed partial class CellScroller
{
    private UISpan _visibleContentSpan;
    private int _originCellIndex;

    /// <summary>Where the origin cell's snap point was last seen, so that the list stays put once that cell is parked.</summary>
    private float _originCellOffsetFromSnapPoint;

    /// <summary>The direction of indexes that leads to higher coordinates.</summary>
    private int Rising => isVertical ? -1 : 1;

    /// <summary>Chooses the cell that keeps its place when sizes change. One out of view moves to the content's zero.</summary>
    public void ResetOriginCellIndex(int index)
    {
        _needRepaint |= index != _originCellIndex;
        (_originCellIndex, _originCellOffsetFromSnapPoint) = (index, 0);
    }

    /// <summary>The neighbour in a direction; false at an end of a list that does not loop.</summary>
    public bool TryChangeCellIndex(int index, int indexDirection, int cellsCount, out int newIndex)
    {
        var next = index + indexDirection;
        var exists = index >= 0 && index < cellsCount && (Loop || (next >= 0 && next < cellsCount));
        newIndex = exists ? (next + cellsCount) % cellsCount : 0;
        return exists;
    }

    private void PrepareVisibleCells(float scrollDistance)
    {
        var count = _controller?.GetCellsCount(this) ?? 0;
        if (count < 1)
        {
            ReleaseVisibleCellsToPool();
            ResetOriginCellIndex(0);
            SetContentSpan(default);
            ReturnToSnapPoint();
            _needRepaint = true;
            return;
        }
        if (_originCellIndex < 0 || _originCellIndex >= count)
            ResetOriginCellIndex(Math.Clamp(_originCellIndex, 0, count - 1));
        if (scrollDistance == 0 && !_needRepaint)
            return;
        _needRepaint = false;
        _visibleContentSpan.Move(scrollDistance);

        var origin = new Walk(_originCellIndex, PlaceOriginCell(count), count);
        SetContentSpan(Loop ? default : MeasureList(origin));
        var anchor = WalkToViewport(origin);
        UseCell(anchor.Index, anchor.Span);

        // Beyond an end of the list the viewport is about to be drawn back, and what it will show is filled.
        var (padded, target) = (PaddedSpanOf(anchor), _visibleContentSpan);
        if (!padded.Intersects(target))
            target.Move(padded.max < target.min ? padded.max - target.max : padded.min - target.min);
        FindCellsForSpan(target, anchor, -1);
        FindCellsForSpan(target, anchor, +1);

        ReleaseVisibleCellsToPool();
        (_visibleCells, _tempCells) = (_tempCells, _visibleCells);
    }

    private UISpan PlaceOriginCell(int cellsCount)
    {
        var size = _controller!.GetCellSize(this, _originCellIndex);
        var (before, after) = UseSpacingForSnap ? GetSpaceAroundCell(_originCellIndex, cellsCount) : (0, 0);
        if (GetVisibleCell(_originCellIndex) is { pos: var shown })
        {
            _originCellOffsetFromSnapPoint = shown.GetPivot(CellSnapOffset, isVertical, before, after);
            if (MathF.Abs(shown.size - size) < Dust)
                return shown;
        }
        UISpan span = default;
        span.SetMinMax(size, _originCellOffsetFromSnapPoint, CellSnapOffset, isVertical, before, after);
        return span;
    }

    /// <summary>All cells with the padding; at least as long as the viewport, so that a short list rests at its start.</summary>
    private UISpan MeasureList(Walk origin)
    {
        var (first, last) = (origin, origin);
        while (TryStep(ref first, -1)) { }
        while (TryStep(ref last, +1)) { }
        var (start, end) = (PaddedSpanOf(first), PaddedSpanOf(last));
        return isVertical
            ? new UISpan(MathF.Min(end.min, start.max - scrollRectSize), start.max)
            : new UISpan(start.min, MathF.Max(end.max, start.min + scrollRectSize));
    }

    /// <summary>The first cell that reaches the viewport or lies past it, or else the end of the list.</summary>
    private Walk WalkToViewport(Walk walk)
    {
        if (walk.Span.max < _visibleContentSpan.min)
            while (walk.Span.max < _visibleContentSpan.min && TryStep(ref walk, Rising)) { }
        else
            while (walk.Span.min > _visibleContentSpan.max && TryStep(ref walk, -Rising)) { }
        return new Walk(walk.Index, walk.Span, walk.CellsCount);
    }

    /// <summary>Takes the anchor's neighbours on one side into use, until the span is covered or the list ends.</summary>
    private void FindCellsForSpan(UISpan target, Walk walk, int indexDirection)
    {
        while (
            TryStep(ref walk, indexDirection)
            && (indexDirection == Rising ? walk.Span.min < target.max : walk.Span.max > target.min)
        )
            UseCell(walk.Index, walk.Span);
    }

    /// <summary>False at an end of the list, and after a whole lap that led nowhere.</summary>
    private bool TryStep(ref Walk walk, int indexDirection)
    {
        if (!TryChangeCellIndex(walk.Index, indexDirection, walk.CellsCount, out var next))
            return false;
        var (before, after) = GetSpaceAroundCell(next, walk.CellsCount);
        var span = CalcNextCellPos(walk.Span, next, indexDirection, before, after);
        if (next == walk.LapIndex)
        {
            if (!((span.min - walk.LapStart) * indexDirection * Rising > Dust))
                return false;
            walk.LapStart = span.min;
        }
        (walk.Index, walk.Span) = (next, span);
        return true;
    }

    private (float before, float after) GetSpaceAroundCell(int index, int cellsCount)
    {
        var (lead, trail) = isVertical
            ? (ScrollPadding.Top, ScrollPadding.Bottom)
            : (ScrollPadding.Left, ScrollPadding.Right);
        return (!Loop && index == 0 ? lead : CellSpacing, !Loop && index == cellsCount - 1 ? trail : CellSpacing);
    }

    private UISpan CalcNextCellPos(UISpan previous, int nextIndex, int indexDirection, float before, float after)
    {
        var size = _controller!.GetCellSize(this, nextIndex);
        var gap = indexDirection > 0 ? before : after;
        var min = indexDirection == Rising ? previous.max + gap : previous.min - gap - size;
        return new UISpan(min, min + size);
    }

    private UISpan PaddedSpanOf(Walk walk)
    {
        var (before, after) = GetSpaceAroundCell(walk.Index, walk.CellsCount);
        return walk.Span.Padded(isVertical, before, after);
    }

    /// <summary>A cell reached by stepping from neighbour to neighbour, and where the present lap began.</summary>
    private struct Walk(int index, UISpan span, int cellsCount)
    {
        public readonly int CellsCount = cellsCount;
        public readonly int LapIndex = index;
        public int Index = index;
        public UISpan Span = span;
        public float LapStart = span.min;
    }
}
