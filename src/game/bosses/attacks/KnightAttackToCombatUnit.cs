/*
 * Attack only remembers the target and starts the animation; the blow is decided in OnSpawn, when
 * the effect appears. The private fields carry the target, its liveID and the damage between the
 * two, so a second Attack before the effect replaces the first one's target.
 */
namespace Hexhold.Bosses;

/// <summary>The knight's cut, which fells a whole squad but does nothing to walls.</summary>
public sealed class KnightAttackToCombatUnit
    : AttackToCombatUnitStrategy,
        IDependencyReceiver<AtlasAnimator>,
        IDependencyReceiver<DamageManager>,
        IDependencyReceiver<BossRage>
{
    /// <summary>Seconds from the animation's effect to the hit.</summary>
    internal float _impactDelay;
    internal string _animationName = "ATTACK";

    private ICombatUnitPresenter? _target;
    private uint _targetLiveID;
    private int _damage;
    private AtlasAnimator _atlasAnimator = null!;
    private DamageManager _damageManager = null!;
    private BossRage _bossRage = null!;

    public void Inject(AtlasAnimator animator) => _atlasAnimator = animator;

    public void Inject(DamageManager damageManager) => _damageManager = damageManager;

    public void Inject(BossRage rage) => _bossRage = rage;

    public override void Attack(ICombatUnitPresenter? target, int damage)
    {
        if (target == null)
        {
            Log.Info($"{nameof(KnightAttackToCombatUnit)}: target is null");
            return;
        }
        (_target, _targetLiveID, _damage) = (target, target.liveID, damage);
        _atlasAnimator.LookAt(target.logicalPosition.XY);
        _atlasAnimator.SetOnSpawnAction(OnSpawn);
        _atlasAnimator.PlayOnce(_animationName);
    }

    private void OnSpawn(AASpawnedObject effect)
    {
        // Unhooks itself first, so one swing strikes once even if the animator spawns more
        // effects.
        _atlasAnimator.SetOnSpawnAction(null);
        // A target that died, began another life or is neither squad nor building gets no hit and
        // yields no rage.
        if (!_target.IsTargetAlive(_targetLiveID) || _target is not (SquadPresenter or BuildingPresenterProxy))
            return;
        // The damage passed to Attack only sets the rage. With 40, a squad takes KillingBlow and a
        // building 0, and the rage grows from 40 in both cases.
        var damage = _target is SquadPresenter ? CombatUnitModel.KillingBlow : 0;
        Damage_Melee.Create(_damageManager, damage, attacker, _target, _impactDelay);
        _bossRage.GainRageFromHurt(_damage);
    }
}
