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
}
