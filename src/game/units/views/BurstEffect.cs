/*
 * Fires an optional sound and the particle emitters beneath the object together. The emitters are
 * gathered once, on creation, so later additions are not played; ViewExtensions.PlayEffect pops an
 * effect from a pool and passes Clear as its clean-up step.
 */
namespace Hexhold.Units;

/// <summary>A pooled one-shot effect made of particle emitters.</summary>
public sealed class BurstEffect : Component
{
    internal AudioClip? _sound;
    private ParticleSystem[] _emitters = [];

    public void Play()
    {
        if (_sound is not null)
            SoundManager.PlaySound(SoundTypes.DeploySFX, _sound);
        foreach (var emitter in _emitters)
            emitter.Play();
    }

    public void Clear()
    {
        foreach (var emitter in _emitters)
        {
            emitter.Stop();
            emitter.Clear();
        }
    }

    protected override void OnCreate() => _emitters = [.. GetAllInChildren<ParticleSystem>()];
}
