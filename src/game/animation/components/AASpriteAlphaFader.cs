/*
 * Multiplies the alpha of listed sprites and shadows by a curve that runs for AlphaTime seconds
 * after Delay. Initialize records each renderer with its starting alpha. Play and AnimationUpdate
 * then write recorded alpha times curve value, so frames do not compound, and Stop writes the
 * recorded alphas back.
 */
namespace Hexhold.Animation;

/// <summary>Fades chosen sprites and their shadows along a curve within a state's period.</summary>
public sealed class AASpriteAlphaFader : AABase
{
    public float Delay;
    public float AlphaTime = 1;
    public Curve AlphaCurve = Curve.Linear((0, 1), (1, 0));
    public bool FadeShadowOnly;
    public SceneObject[] SceneObjects = [];

    private readonly List<SpriteRendererData> _data = [];

    public float PlayTime => Delay + AlphaTime;

    public override bool Initialize(AtlasAnimator root)
    {
        base.Initialize(root);
        Duration = AATime.ToInt(PlayTime);
        FindSpriteRenderers();
        return true;
    }

    public void FindSpriteRenderers()
    {
        _data.Clear();
        foreach (var obj in SceneObjects)
        {
            if (!FadeShadowOnly && obj.Get<SpriteRenderer>() is { } sprite)
                _data.Add(new(sprite, sprite.Color.A));
            // Takes the shadow's ActualColor as the base, because the renderer's present colour
            // may already be faded for altitude by AATransform.
            if (obj.Get<AAShadow>() is { ShadowRend: { } renderer } shadow)
                _data.Add(new(renderer, shadow.ActualColor.A));
        }
    }

    public override bool Play()
    {
        if (!PlayFromAnimatorStart())
            return false;
        AnimationUpdate();
        return true;
    }

    public override bool Stop()
    {
        MultiplyAlphas(1);
        return base.Stop();
    }

    public override void AnimationUpdate()
    {
        var seconds = AATime.ToSeconds(Phase);
        // Until the delay is over the alphas stay untouched. With Delay 0.5 and AlphaTime 2,
        // second 1.5 samples the curve at (1.5 - 0.5) / 2 = 0.5.
        if (seconds >= Delay)
            MultiplyAlphas(AlphaCurve.Evaluate((seconds - Delay) / AlphaTime));
    }

    private void MultiplyAlphas(float multiplier)
    {
        foreach (var data in _data)
            data.MultiplyAlpha(multiplier);
    }

    private readonly record struct SpriteRendererData(SpriteRenderer spriteRenderer, float initialAlpha)
    {
        public void MultiplyAlpha(float multiplier) =>
            spriteRenderer.Color = spriteRenderer.Color.WithAlpha(initialAlpha * multiplier);
    }
}
