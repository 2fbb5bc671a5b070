namespace Hexhold.UI;

/// <summary>Plays and stops the particles of its object and of a linked one.</summary>
public sealed class ParticlePlayDecorator : Component
{
    public ParticlePlayDecorator? particlePlayDecorator;

    private ParticleSystem Particles => field ??= Object.Require<ParticleSystem>();

    public void Play()
    {
        particlePlayDecorator.OrNull()?.Play();
        Particles.Play();
    }

    public void Stop()
    {
        particlePlayDecorator.OrNull()?.Stop();
        Particles.Clear();
        Particles.Stop();
    }
}
