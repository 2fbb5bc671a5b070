/*
 * Adds a thumb to the edge of a scroll view and keeps the two in step. The scroll view's
 * NormalizedPosition is the only record of where the list stands: presses and drags write it, and
 * LateUpdate places the thumb from it. Lengths are measured along Axis from the low end of the
 * track, left or bottom.
 */
namespace Hexhold.UI;

/// <summary>The bar along a scrolling list: shows which part is in view, and is pressed or dragged to show another.</summary>
public sealed class ScrollThumb
    : Component,
        IPointerDownHandler,
        IPotentialDragHandler,
        IBeginDragHandler,
        IDragHandler,
        IEndDragHandler
{
    private const float Thickness = 14f;
    private const float GripThickness = 26f;
    private const float ShortestLength = 48f;

    private ScrollView _scroll = null!;
    private Image _thumb = null!;
    private HitArea _grip = null!;

    /// <summary>How far along the thumb the pointer holds it.</summary>
    private float _heldAt;

    private int Axis => _scroll.Vertical ? 1 : 0;
    private float TrackLength => Rect.Size[Axis];
    /// <summary>
    /// The thumb's share of the track equals the visible share of the content: a track of 400 over
    /// content of 1600 gives 100. Content of 8000 would give 20, so 48 is used.
    /// </summary>
    private float ThumbLength => MathF.Max(ShortestLength, TrackLength * TrackLength / _scroll.Content.Size[Axis]);
    private float ThumbStart => Maths.Clamp01(_scroll.NormalizedPosition[Axis]) * (TrackLength - ThumbLength);

    public static void AddTo(ScrollView scroll)
    {
        var track = scroll.Rect.AddRect("Scrollbar");
        // The track is wider than the thumb to be easier to hit, and the extra 12 lie outside the
        // list.
        var size = scroll.Rect.SizeDelta;
        if (scroll.Vertical)
            track.Sized(GripThickness, size.Y).Anchor(Align.Right).At(GripThickness - Thickness, 0f);
        else
            track.Sized(size.X, GripThickness).Anchor(Align.Bottom).At(0f, Thickness - GripThickness);
        var thumb = track
            .AddImage("Thumb", "ui/scroll_thumb")
            .Anchor(scroll.Vertical ? Align.BottomLeft : Align.TopLeft);
        track.Add(
            new ScrollThumb
            {
                _scroll = scroll,
                _thumb = thumb,
                _grip = track.Add<HitArea>(),
            }
        );
    }

    public void OnPointerDown(PointerEvent e)
    {
        var along = Along(e) - ThumbStart;
        // A press on the thumb keeps its grip point, so nothing jumps; a press elsewhere centres
        // the thumb on the pointer.
        _heldAt = along >= 0f && along <= ThumbLength ? along : ThumbLength / 2f;
        OnDrag(e);
    }

    public void OnPotentialDrag(PointerEvent e) => _scroll.StopMovement();

    public void OnBeginDrag(PointerEvent e) { }

    public void OnDrag(PointerEvent e)
    {
        var position = _scroll.NormalizedPosition;
        // Divides by the thumb's free travel, not the whole track, as ThumbStart does in reverse.
        position[Axis] = Maths.Clamp01((Along(e) - _heldAt) / (TrackLength - ThumbLength));
        _scroll.NormalizedPosition = position;
    }

    public void OnEndDrag(PointerEvent e) { }

    protected override void LateUpdate()
    {
        // Content that fits, give or take 1, leaves the thumb no travel, so bar and grip are
        // switched off.
        _thumb.Enabled = _grip.Enabled = _scroll.Content.Size[Axis] > TrackLength + 1f;
        if (!_thumb.Enabled)
            return;
        _thumb.Rect.SizeDelta = _scroll.Vertical ? new(Thickness, ThumbLength) : new(ThumbLength, Thickness);
        _thumb.Rect.AnchoredPosition = _scroll.Vertical ? new(0f, ThumbStart) : new(ThumbStart, 0f);
    }

    /// <summary>
    /// Subtracting Min moves the origin from the pivot to the track's low corner.
    /// </summary>
    private float Along(PointerEvent e) => (Rect.ScreenToLocal(e.Position) - Rect.LocalRect.Min)[Axis];
}
