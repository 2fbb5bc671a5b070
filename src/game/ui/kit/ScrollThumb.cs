namespace Hexhold.UI;

/// <summary>Shows which part of a scrolling list is in view, when not all of it is.</summary>
public sealed class ScrollThumb : Component
{
    private const float Thickness = 10f;
    private const float ShortestLength = 48f;

    public required ScrollView Scroll { get; init; }
    public required Image Thumb { get; init; }

    protected override void LateUpdate()
    {
        var axis = Scroll.Vertical ? 1 : 0;
        var (visible, whole) = (Rect.Size[axis], Scroll.Content.Size[axis]);
        Thumb.Enabled = whole > visible + 1f;
        if (!Thumb.Enabled)
            return;
        var length = MathF.Max(ShortestLength, visible * visible / whole);
        var offset = Maths.Clamp01(Scroll.NormalizedPosition[axis]) * (visible - length);
        Thumb.Rect.SizeDelta = Scroll.Vertical ? new(Thickness, length) : new(length, Thickness);
        Thumb.Rect.AnchoredPosition = Scroll.Vertical ? new(Rect.Size.X - Thickness, offset) : new(offset, 0f);
    }
}
