namespace Hexhold.Animation;

/// <summary>Pulses the alpha group on its object along a curve, or a sprite there by the bare phase.</summary>
public sealed class SpriteAnimatorAlpha : SpriteCycle
{
    internal Curve _curve = RiseAndFall;

    private AlphaGroup? cg;
    private SpriteRenderer? sr;

    protected override void OnCreate() => (cg, sr) = (Get<AlphaGroup>(), Get<SpriteRenderer>());

    protected override void Show(float phase)
    {
        if (cg == null)
            return;
        if (sr != null)
            sr.Alpha = phase;
        else
            cg.Alpha = _curve.Evaluate(phase);
    }
}
