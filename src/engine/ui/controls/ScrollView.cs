namespace Hexhold.Engine;

/// <summary>Moves a large content rectangle behind a viewport, by dragging and by the wheel.</summary>
public class ScrollView
    : Component,
        IPotentialDragHandler,
        IBeginDragHandler,
        IDragHandler,
        IEndDragHandler,
        IScrollHandler
{
    private const float WheelStep = 120;
    private const float SpeedLeftAfterASecond = 0.02f;
    private const float RestSpeed = 5;

    private bool _isDragging;
    private Vector2 _frameMove;
    private Vector2 _lastPosition;

    /// <summary>Reports <see cref="NormalizedPosition"/> whenever the content has moved.</summary>
    public event Action<Vector2>? Scrolled;

    /// <summary>A child of the viewport.</summary>
    public RectObject Content { get; set; } = null!;

    /// <summary>This object's own rectangle, until set.</summary>
    public RectObject Viewport
    {
        get => field ?? Rect;
        set;
    }

    public bool Horizontal { get; set; }

    public bool Vertical { get; set; } = true;

    /// <summary>Whether the content glides on after a drag.</summary>
    public bool Inertia { get; set; } = true;

    /// <summary>The speed of gliding, in pixels a second.</summary>
    public Vector2 Velocity { get; set; }

    /// <summary>0 shows the content's left or bottom end, 1 its right or top end.</summary>
    public Vector2 NormalizedPosition
    {
        get
        {
            var (hidden, passed) = (Hidden, Viewport.LocalRect.Min - ContentRect.Min);
            return new Vector2(hidden.X > 0 ? passed.X / hidden.X : 0, hidden.Y > 0 ? passed.Y / hidden.Y : 1);
        }
        set => Move((NormalizedPosition - value) * Hidden);
    }

    /// <summary>Lets the content move on beyond its ends.</summary>
    protected virtual bool IsEndless => false;

    private Rect ContentRect => new(Content.LocalPosition.XY + Content.LocalRect.Min, Content.Size);

    private Vector2 Hidden => Vector2.Max(Content.Size - Viewport.Size, Vector2.Zero);

    public void StopMovement() => Velocity = Vector2.Zero;

    public virtual void OnPotentialDrag(PointerEvent e) => StopMovement();

    public virtual void OnBeginDrag(PointerEvent e) => _isDragging = true;

    public virtual void OnDrag(PointerEvent e)
    {
        _frameMove = Viewport.ScreenToLocal(e.Position) - Viewport.ScreenToLocal(e.Position - e.Delta);
        Move(_frameMove);
    }

    public virtual void OnEndDrag(PointerEvent e) => _isDragging = false;

    public virtual void OnScroll(PointerEvent e)
    {
        StopMovement();
        Move((Vertical ? -Vector2.UnitY : Vector2.UnitX) * e.Scroll * WheelStep);
    }

    protected override void OnDisable() => (_isDragging, Velocity) = (false, Vector2.Zero);

    protected override void LateUpdate()
    {
        var delta = Time.UnscaledDelta;
        if (_isDragging && delta > 0)
            Velocity = Vector2.Lerp(Velocity, _frameMove / delta, 0.3f);
        else
            Velocity *= !Inertia || Velocity.Length() < RestSpeed ? 0 : MathF.Pow(SpeedLeftAfterASecond, delta);
        _frameMove = Vector2.Zero;
        Move(_isDragging ? Vector2.Zero : Velocity * delta);

        if (Content.AnchoredPosition == _lastPosition)
            return;
        _lastPosition = Content.AnchoredPosition;
        Scrolled?.Invoke(NormalizedPosition);
    }

    /// <summary>Shifts the content as far as its ends allow. Content that fits rests where its pivot says.</summary>
    protected void Move(Vector2 shift)
    {
        var (view, content) = (Viewport.LocalRect, ContentRect);
        var spare = Vector2.Max(view.Size - content.Size, Vector2.Zero);
        var highest = view.Min + spare * Content.Pivot;
        var allowed = IsEndless ? shift : Vector2.Clamp(content.Min + shift, highest - Hidden, highest) - content.Min;
        if (allowed.LengthSquared() > 1e-4f)
            Content.AnchoredPosition += new Vector2(Horizontal ? allowed.X : 0, Vertical ? allowed.Y : 0);
    }
}
