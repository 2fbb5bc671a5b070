/*
 * Deals area damage once, a set time after being armed. Init stores the blow, narrows the
 * identifier to the wanted targets and enables the update token; UpdateImpactor waits for the
 * delay and calls Attack, which gathers the qualifying targets and passes them to Hit. Subclasses
 * change the timing through OnInit and UpdateImpactor and reuse Attack. Init may be called again
 * to arm the same effect anew.
 */
namespace Hexhold.Units;

/// <summary>On a spawned effect: after a delay, hits every unit inside its area.</summary>
public class AoeImpactor : Component
{
    internal CombatUnitIdentifier _targetIdentifier = null!;
    protected float _delay;
    protected float _startTime;
    /// <summary>
    /// Reused between attacks and emptied at the end of each, so a repeated strike starts with no
    /// old targets.
    /// </summary>
    private readonly List<ICombatUnitPresenter> _attackedList = new(32);
    private ICombatUnitPresenter _attacker = null!;
    private CombatUnitModel? _attackerModel;
    private Action<AttackInfo>? _onTargetAttackComplete;
    private TargetFilter? _targetFilter;
    private CombatUnitMask _targetUnitMask;
    private PlayerMask _targetPlayerMask;
    private int _damage;
    private bool _splitDamage;
    private UpdateToken? _update;

    public readonly record struct AttackInfo(ICombatUnitPresenter target, int damage);

    public virtual void Init(
        ICombatUnitPresenter attacker,
        CombatUnitMask targetUnitMask,
        PlayerMask targetPlayerMask,
        int damage,
        bool splitDamage,
        float delay,
        TargetFilter? targetFilter = null,
        Action<AttackInfo>? onTargetAttackComplete = null
    )
    {
        _attacker = attacker;

        // A fire burns on after whoever lit it has left the field and dropped its model.
        _attackerModel = attacker.model;
        _targetUnitMask = targetUnitMask;
        _targetPlayerMask = targetPlayerMask;
        _damage = damage;
        _splitDamage = splitDamage;
        _delay = delay;
        _targetFilter = targetFilter;
        _onTargetAttackComplete = onTargetAttackComplete;
        _targetIdentifier.instance.SetTargetFilter(targetPlayerMask, targetUnitMask);
        _startTime = Time.Now;

        // Effects are armed before their object first wakes.
        _update ??= BattleManager.updater.PassiveSubscribe(UpdateRank.AoeImpactor, UpdateImpactor);
        _update.enabled = true;
        OnInit();
    }

    /// <summary>
    /// Runs at the end of Init, when _startTime and _delay are already set.
    /// </summary>
    protected virtual void OnInit() { }

    protected virtual void UpdateImpactor(UpdateToken update)
    {
        if (update.timeNow < _startTime + _delay)
            return;
        // Switched off before the attack, so that an Init made from the hit callback can switch it
        // on again.
        update.enabled = false;
        Attack();
    }

    protected virtual void Attack()
    {
        // Targets are collected before the first hit, as a hit may change the set being
        // enumerated.
        foreach (var target in _targetIdentifier.targets)
        {
            if (Qualifies(target))
                _attackedList.Add(target);
        }
        if (_attackedList.Count == 0)
            return;

        // Integer division drops the remainder: 100 over 3 targets is 33 each, and 5 over 8 is 0,
        // which hits nobody. Targets that the filter refuses later, in Hit, still count in the
        // divisor.
        var damage = _splitDamage ? _damage / _attackedList.Count : _damage;
        for (var i = 0; damage > 0 && i < _attackedList.Count; i++)
            Hit(_attackedList[i], damage);
        _attackedList.Clear();
    }

    /// <summary>
    /// The token exists only after Init, and the object may be disabled before that.
    /// </summary>
    protected override void OnDisable() => _update?.enabled = false;

    protected override void OnDestroy() => _update?.Destroy();

    private bool Qualifies(ICombatUnitPresenter target) =>
        target.model is { } model
        && Helper.IsPlayerInMask(target.controller.player, _targetPlayerMask)
        && (target.token.combatUnitMask & ~_targetUnitMask) == 0
        && !(target.controller.player == Player.Neutral && model.isDead.Value);

    private void Hit(ICombatUnitPresenter target, int damage)
    {
        if (_targetFilter?.CanUseTarget(_attacker, target) == false)
            return;

        // Without an attacker model the hit is credited to the player alone, with no emitter.
        if (_attackerModel is null)
            target.model?.TakeHit(_attacker.token.player_READONLY, damage, DamageEmitter.None);
        else
            target.model?.TakeHit(_attackerModel, damage, isMeleeHit: false);
        _onTargetAttackComplete?.Invoke(new AttackInfo(target, damage));
    }
}
