/*
 * Repeats the area attack of its base class on a fixed schedule. SetRepeat has to supply a count
 * of at least 1 before the first update, or the effect logs a warning and switches itself off.
 * Init resets the counter through OnInit.
 */
namespace Hexhold.Units;

/// <summary>An area that strikes several times: dragon fire, burning ground.</summary>
public sealed class AoeImpactorRepeater : AoeImpactor
{
    internal int _repeatCount;
    internal float _repeatDelay;
    private int _executedAttackCount;
    private float _nextAttackTime;

    public float Radius
    {
        get => _targetIdentifier.Radius;
        set => _targetIdentifier.Radius = value;
    }

    public void SetRepeat(int repeatCount, float repeatDelay) =>
        (_repeatCount, _repeatDelay) = (repeatCount, repeatDelay);

    protected override void OnInit()
    {
        _executedAttackCount = 0;
        _nextAttackTime = _startTime + _delay;
    }

    protected override void UpdateImpactor(UpdateToken update)
    {
        if (_repeatCount < 1)
        {
            Log.Warning("Repeat Count not set");
            update.enabled = false;
            return;
        }
        if (update.timeNow < _nextAttackTime)
            return;

        // Advances from the planned time, not the current one, so late frames do not add up. Delay
        // 1, repeat delay 0.5 and count 3 plan strikes at 1, 1.5 and 2.
        _nextAttackTime += _repeatDelay;
        update.enabled = ++_executedAttackCount < _repeatCount;
        Attack();
    }
}
