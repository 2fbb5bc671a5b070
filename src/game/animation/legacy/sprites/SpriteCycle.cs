namespace Hexhold.Animation;

/// <summary>Base of the decorations that follow a phase from 0 to 1: round and round, or drifting at random.</summary>
public abstract class SpriteCycle : Component
{
    private const float DriftRate = 3;

    protected static readonly Curve RiseAndFall = new((0, 0), (0.5f, 1), (1, 0));

    /// <summary>Cycles a second.</summary>
    internal float _speed = 1;

    /// <summary>The phase drifts toward a new random value each cycle.</summary>
    internal bool _random;

    private float _timer;
    private float _timeRandomCurrent;
    private float _timeRandomTarget;

    protected abstract void Show(float phase);

    protected override void LateUpdate()
    {
        _timer += Time.Delta * _speed;
        _timeRandomCurrent = Maths.Lerp(_timeRandomCurrent, _timeRandomTarget, Time.Delta * DriftRate);
        Show(_random ? _timeRandomCurrent : _timer);
        if (_timer <= 1)
            return;
        _timer--;
        if (_random)
            _timeRandomTarget = Rng.Value;
    }
}
