namespace Hexhold.BattleInterface;

/// <summary>A bar that glides to a share of the width it was laid out with.</summary>
public sealed class ProgressBarView : Component
{
    private Tween<float>? progressBarScaleTweener;
    private float maxWidth;

    private float Width
    {
        get => Rect.SizeDelta.X;
        set => Rect.SizeDelta = Rect.SizeDelta with { X = value };
    }

    public void SetProgress(float t, float duration) => StartRoutine(GlideAfterLayout(Maths.Clamp01(t), duration));

    private IEnumerator GlideAfterLayout(float share, float duration)
    {
        yield return Wait.EndOfFrame;
        if (progressBarScaleTweener == null)
        {
            maxWidth = Width;
            progressBarScaleTweener = KeptTween.Of(this, () => Width, value => Width = value);
        }
        progressBarScaleTweener.Run(Width, maxWidth * share, duration);
    }

    /// <summary>Adds a track with a full bar in it.</summary>
    public static ProgressBarView AddTo(RectObject parent, float width)
    {
        var track = parent.AddPanel("GlidingBar", "ui/bar", width + 6, 34);
        return track
            .AddImage("Fill", "ui/fill_green")
            .Sized(width, 28)
            .Anchor(Align.Left)
            .At(3, 0)
            .Object.Add<ProgressBarView>();
    }
}
