/*
 * Creates one scale shake on the first call and restarts it on later ones, so the settings are
 * read only that first time.
 */
namespace Hexhold.UI;

/// <summary>Makes its object's scale tremble for a moment.</summary>
public sealed class ShakingObject : Component
{
    internal float _duration = 0.1f;
    internal Vector3 _strength = Vector3.One;
    internal int _vibrato = 10;
    internal float _randomness = 90f;

    private Tween? _tween;

    public void Shake()
    {
        _tween ??= Object.ShakeScale(_duration, _strength, _vibrato, _randomness).Keep();
        _tween.Restart();
    }
}
