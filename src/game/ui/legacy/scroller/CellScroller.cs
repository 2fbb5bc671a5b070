namespace Hexhold.CellScrolling;

/// <summary>A long row or column of cells of any sizes, of which only those in view exist.</summary>
public sealed partial class CellScroller : ScrollView
{
    /// <summary>Movements below this are rounding.</summary>
    private const float Dust = 0.01f;

    public float CellSpacing;

    /// <summary>Takes the place of the spacing at the two ends of a list that does not loop.</summary>
    public Padding ScrollPadding;
    public bool Loop;

    /// <summary>Has no effect: a glide ends wherever it runs out.</summary>
    public bool Snap;

    /// <summary>The share of the viewport, from its low end, where the origin cell's snap point lies at first.</summary>
    public float ScrollSnapOffset;

    /// <summary>The share of the origin cell, from its low end, that stays in place when sizes change.</summary>
    public float CellSnapOffset;

    /// <summary>Takes <see cref="CellSnapOffset"/> over the cell together with the spaces around it.</summary>
    public bool UseSpacingForSnap;

    private ICellsController? _controller;
    private RectObject _visibleCellsParent = null!;
    private RectObject _pooledCellsParent = null!;
    private float _currentScrollRectSize;
    private bool _needRepaint;

    /// <summary>A cell was parked or taken out of the park.</summary>
    public event Action<CellScroller, Cell>? cellVisibilityChanged;

    /// <summary>The list started or stopped moving.</summary>
    public event Action<CellScroller, bool>? scrollingStateChanged;

    public bool isVertical { get; private set; }
    public bool isScrolling { get; private set; }
    public float contentSize => AlongAxis(_visibleCellsParent.Size);
    public float scrollRectSize => AlongAxis(Rect.Size);
    public int visibleCellsCount => _visibleCells.Count;

    public float velocity
    {
        get => AlongAxis(Velocity);
        set => Velocity = WithAxis(Vector2.Zero, value);
    }

    /// <summary>Setting it, also to the same one, has every cell measured and filled again.</summary>
    public ICellsController? controller
    {
        get => _controller;
        set
        {
            ReleaseVisibleCellsToPool();
            (_controller, _needRepaint) = (value, true);
        }
    }

    /// <summary>The ends are unknown until a pass has found them.</summary>
    protected override bool IsEndless => Loop || _visibleCells.Count == 0;

    /// <summary>The part of the content that the viewport shows, counted from the content's pivot.</summary>
    private UISpan ShownSpan
    {
        get
        {
            var min = AlongAxis(Rect.LocalRect.Min - _visibleCellsParent.LocalPosition.XY);
            return new UISpan(min, min + scrollRectSize);
        }
    }

    protected override void OnCreate()
    {
        isVertical = Vertical;
        Horizontal = !Vertical;
        Content?.SetActive(false);
        Viewport = Rect;
        var content = Content = _visibleCellsParent = Rect.AddRect("Visible Cells");
        (content.AnchorMin, content.AnchorMax, content.Pivot) = isVertical
            ? (Vector2.UnitY, Vector2.One, new Vector2(0.5f, 1))
            : (Vector2.Zero, Vector2.UnitY, new Vector2(0, 0.5f));
        content.SizeDelta = Vector2.Zero;
        ReturnToSnapPoint();
        _pooledCellsParent = Rect.AddRect("Pooled Cells").Hidden();
    }

    protected override void LateUpdate()
    {
        base.LateUpdate();
        ScrollSnapOffset = Maths.Clamp01(ScrollSnapOffset);
        _needRepaint |= _currentScrollRectSize != scrollRectSize;
        _currentScrollRectSize = scrollRectSize;
        if (isScrolling != MathF.Abs(velocity) > Dust)
        {
            isScrolling = !isScrolling;
            scrollingStateChanged?.Invoke(this, isScrolling);
        }

        // A pass finds the ends of the list, and the content may turn out to lie beyond one.
        FollowContent();
        Move(Vector2.Zero);
        FollowContent();
    }

    /// <summary>Brings the content's zero to the viewport's snap point.</summary>
    private void ReturnToSnapPoint() =>
        Content.AnchoredPosition += WithAxis(Vector2.Zero, ShownSpan.GetPivot(Maths.Clamp01(ScrollSnapOffset)));

    private void FollowContent()
    {
        var shown = ShownSpan;
        _visibleContentSpan.max = _visibleContentSpan.min + shown.size;
        var distance = shown.min - _visibleContentSpan.min;
        PrepareVisibleCells(MathF.Abs(distance) < Dust ? 0 : distance);
    }

    /// <summary>Gives the content its extent without moving the point that spans are counted from.</summary>
    private void SetContentSpan(UISpan span)
    {
        _visibleCellsParent.SizeDelta = WithAxis(Vector2.Zero, span.size);
        if (span.size > 0)
            _visibleCellsParent.Pivot = WithAxis(_visibleCellsParent.Pivot, -span.min / span.size);
    }

    /// <summary>Across the axis the view stays as its template made it.</summary>
    private void PlaceView(Cell cell)
    {
        var view = cell.CellRect;
        var origin = AlongAxis(_visibleCellsParent.Pivot);
        view.AnchorMin = WithAxis(view.AnchorMin, origin);
        view.AnchorMax = WithAxis(view.AnchorMax, origin);
        view.SizeDelta = WithAxis(view.SizeDelta, cell.size);
        view.AnchoredPosition = WithAxis(view.AnchoredPosition, cell.pos.GetPivot(AlongAxis(view.Pivot)));
    }

    private float AlongAxis(Vector2 vector) => isVertical ? vector.Y : vector.X;

    private Vector2 WithAxis(Vector2 vector, float value) => isVertical ? new(vector.X, value) : new(value, vector.Y);
}
