/*
 * Keeps a buff on the units inside an area by comparing, at each check, who is there with who was
 * given it. Init creates the buff and the tick subscription on first use and starts the checks;
 * enabling the component alone does not. Check adds the buff to those inside and takes it from
 * listed units that have left. _buffables records who holds it, and Clear uses that list to take
 * it back on disable or destroy, as the two flags allow.
 */
namespace Hexhold.Units;

/// <summary>Gives one buff to every unit inside its area, for as long as the unit stays there.</summary>
public sealed class AreaBuffEmitter : Component
{
    internal BuffType _buffType;
    internal float _buffModifier;
    internal float _delay;
    internal bool _removeOnDisable = true;
    internal bool _removeOnDestroy = true;
    internal TargetFilterBase? _targetFilter;
    private readonly List<IBuffable> _buffables = new(10);
    private BuffableTargetIdentifier _buffableTargetIdentifier = null!;
    private Buff _buff;
    private float _nextBuffTime;
    private UpdateToken? _update;

    /// <summary>Read once, when the emitter is first started.</summary>
    public float buffModifier
    {
        get => _buffModifier;
        set => _buffModifier = value;
    }

    public void Init(ICombatUnitPresenter attacker) =>
        Init(attacker, _targetFilter ?? Object.Get<TargetFilterBase>(), delay: 0);

    public void Init(ICombatUnitPresenter attacker, TargetFilterBase? targetFilter, float delay)
    {
        _delay = delay;
        Init(attacker, targetFilter);
    }

    public void Init(ICombatUnitPresenter attacker, TargetFilterBase? targetFilter)
    {
        if (_update is null)
        {
            _update = BattleManager.updater.PassiveSubscribe(UpdateRank.BuffEmitter, Check);
            _buffableTargetIdentifier = Object.Require<BuffableTargetIdentifier>();
            // The buff is made once, with one ID and no practical end, so Remove with this same
            // buff is what takes it away.
            _buff = new Buff(Buff.NextID(), _buffType, _buffModifier, isUserBuff: false, float.MaxValue);
        }

        var identifier = _buffableTargetIdentifier.instance.BindPositionTo(Object);
        // Without a filter the identifier keeps the one it has.
        if (targetFilter is not null)
            identifier.SetTargetFilter(targetFilter, attacker.token);
        _targetFilter = targetFilter;
        _nextBuffTime = Time.Now;
        _update.enabled = true;
    }

    public void Clear()
    {
        foreach (var buffable in _buffables)
            buffable.Remove(_buff);
        _buffables.Clear();
    }

    protected override void OnDisable()
    {
        _update?.enabled = false;
        if (_removeOnDisable)
            Clear();
    }

    protected override void OnDestroy()
    {
        _update?.Destroy();
        if (_removeOnDestroy)
            Clear();
    }

    private void Check(UpdateToken update)
    {
        if (update.timeNow < _nextBuffTime)
            return;
        // The next check counts from the due time, not from now: from 10 with a delay of 0.5 come
        // 10.5 and 11. A delay of 0 leaves the due time in the past, so each tick checks.
        _nextBuffTime += _delay;

        var inside = _buffableTargetIdentifier.targets;
        foreach (var buffable in inside)
        {
            buffable.Add(_buff);
            if (!_buffables.Contains(buffable))
                _buffables.Add(buffable);
        }
        // Backwards, so that RemoveAt does not shift entries still to be visited.
        for (var i = _buffables.Count - 1; i >= 0; i--)
        {
            if (inside.Contains(_buffables[i]))
                continue;
            _buffables[i].Remove(_buff);
            _buffables.RemoveAt(i);
        }
    }
}
