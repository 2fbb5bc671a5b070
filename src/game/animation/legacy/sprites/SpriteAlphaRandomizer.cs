namespace Hexhold.Animation;

/// <summary>Makes a sprite flicker: its alpha glides from one random level to the next.</summary>
public sealed class SpriteAlphaRandomizer : Component
{
    internal float _minAlpha;
    internal float _maxAlpha = 1;
    internal float _changeAlphaMinDelay;
    internal float _changeAlphaMaxDelay;

    private SpriteRenderer _rend = null!;
    private float _lastAlpha;
    private float _targetAlpha;
    private float _lastTime;
    private float _targetTime;

    protected override void OnCreate() => _rend = Require<SpriteRenderer>();

    protected override void Update()
    {
        if (Time.Now >= _targetTime)
        {
            _lastTime = Time.Now;
            _targetTime = Time.Now + Rng.Range(_changeAlphaMinDelay, _changeAlphaMaxDelay);
            _lastAlpha = _rend.Alpha;
            _targetAlpha = Rng.Range(_minAlpha, _maxAlpha);
        }
        _rend.Alpha = Maths.Lerp(_lastAlpha, _targetAlpha, Maths.InverseLerp(_lastTime, _targetTime, Time.Now));
    }
}
