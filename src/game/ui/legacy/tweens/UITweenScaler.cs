/*
 * Scales its object from its present scale to the base scale times the coefficient, then to the
 * base scale. DoScale starts this with the values from Init or the defaults, and StopScale
 * replaces it with a tween back to the base.
 */
namespace Hexhold.UI;

/// <summary>Makes its object pulse.</summary>
public sealed class UITweenScaler : Component
{
    internal bool _isLoop = true;
    internal bool _isElastic;
    internal Vector3 _baseScale = Vector3.One;
    internal float _scaleCoefficient = 1.1f;
    internal float _duration = 0.5f;

    private Tween? _sequence;

    public void Init(Vector3 baseScale, float scaleCoefficient, bool isLoop, bool isElastic = false) =>
        (_baseScale, _scaleCoefficient, _isLoop, _isElastic) = (baseScale, scaleCoefficient, isLoop, isElastic);

    public void DoScale()
    {
        _sequence?.Kill();
        _sequence = Tween
            .Sequence()
            .Append(Object.TweenScale(_baseScale * _scaleCoefficient, _duration))
            .Append(Object.TweenScale(_baseScale, _duration))
            .BindTo(this);
        // Each round builds a new sequence, so values changed meanwhile apply from the next round.
        if (_isLoop)
            _sequence.OnComplete(DoScale);
    }

    public void StopScale()
    {
        _sequence?.Kill();
        _sequence = Object.TweenScale(_baseScale, _duration);
    }
}
