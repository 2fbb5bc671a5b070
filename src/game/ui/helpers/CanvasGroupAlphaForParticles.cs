namespace Hexhold.UI;

/// <summary>
/// Fades the particles of its object with the alpha groups above it, leaving their own colours alone.
/// </summary>
public sealed class CanvasGroupAlphaForParticles : CanvasGroupAlphaGetter
{
    private ParticleSystem Particles => field ??= Object.Require<ParticleSystem>();

    protected override void LateUpdate() => ApplyAlphaToParticles();

    protected override void OnDisable() => RestoreColorOfParticles();

    public void ApplyAlphaToParticles() => Particles.Color = Particles.Color.WithAlpha(GetAlpha());

    public void RestoreColorOfParticles() => Particles.Color = Particles.Color.WithAlpha(1f);
}
