namespace Hexhold.UI;

/// <summary>
/// Fades the particles of its object with the alpha groups above it, leaving their own colours alone.
/// </summary>
public sealed class CanvasGroupAlphaForParticles : CanvasGroupAlphaGetter
{
    private float? _ownAlpha;

    private ParticleSystem Particles => field ??= Object.Require<ParticleSystem>();

    protected override void LateUpdate() => ApplyAlphaToParticles();

    protected override void OnDisable() => RestoreColorOfParticles();

    public void ApplyAlphaToParticles() => Particles.Alpha = (_ownAlpha ??= Particles.Alpha) * GetAlpha();

    public void RestoreColorOfParticles() => (Particles.Alpha, _ownAlpha) = (_ownAlpha ?? Particles.Alpha, null);
}
