/*
 * Spawns the template at the spot, then sets up what it carries according to _spawnAttackType. For
 * damage, its AoeImpactor is armed and hits return through OnAttackComplete, for rage and capture.
 * Otherwise each AreaBuffEmitter receives the attacker and the filter, the damage number goes
 * unused, and no hit is reported here.
 */
namespace Hexhold.Bosses;

/// <summary>Spawns an area that hurts or hampers everyone in it.</summary>
public sealed class DamageBySpawnedObjectAOE
    : AttackToPositionStrategy,
        IDependencyReceiver<BossRage>,
        IDependencyReceiver<HeroModel>
{
    /// <summary>Carries an <see cref="AoeImpactor"/> for damage, or <see cref="AreaBuffEmitter"/>s for a buff.</summary>
    internal Template? _template;
    internal SpawnParams _spawnParams = SpawnParams.FromTemplate();
    internal float _damageDelay;
    internal bool _canCaptureBuilding;
    internal Action? _onAttackTriggered;
    internal SpawnAttackType _spawnAttackType = SpawnAttackType.Damage;

    /// <summary>Hits feed the boss's rage.</summary>
    internal bool _isBoss = true;

    private HeroModel? _heroModel;
    private BossRage? _bossRage;

    public void Inject(BossRage rage) => _bossRage = rage;

    public void Inject(HeroModel heroModel) => _heroModel = heroModel;

    public override void Attack(Vector2 position, int damage)
    {
        // If nothing was spawned the attack ends here, and _onAttackTriggered is not called
        // either.
        if (AASpawnedObject.DoSpawn(null, _template, _spawnParams, true, position.ToVector3()) is not { } spawned)
            return;
        if (_spawnAttackType == SpawnAttackType.Damage)
        {
            var impactor = spawned.Require<AoeImpactor>();
            // Without an injected hero model the area keeps the size it was spawned with.
            if (_heroModel != null)
                Resize(impactor, _heroModel.ttx.splashMeleeRadius);
            Arm(impactor, damage, _damageDelay, OnAttackComplete);
        }
        else
        {
            foreach (var emitter in spawned.GetAll<AreaBuffEmitter>())
                emitter.Init(attacker, targetFilter);
        }
        _onAttackTriggered?.Invoke();
    }

    private void OnAttackComplete(AoeImpactor.AttackInfo hit)
    {
        // Either a cleared flag or a missing BossRage is enough to keep hits from feeding rage.
        if (_isBoss)
            _bossRage?.GainRageFromHurt(hit.damage);
        if (_canCaptureBuilding)
            TryCapture(hit.target);
    }
}
