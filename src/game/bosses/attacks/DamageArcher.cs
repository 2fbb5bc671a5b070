namespace Hexhold.Bosses;

/// <summary>The archer hero's shot: it splashes where it lands, and a critical one leaves the ground burning.</summary>
public sealed class DamageArcher : DamageByProjectile
{
    private const float BurnInterval = 1;

    /// <summary>The fire, which must carry an <see cref="AoeImpactorRepeater"/>.</summary>
    internal Template? _template;
    internal SpawnParams _spawnParams = new();
    internal AttackToPositionStrategy? _attackToPositionStrategy;

    public override void Attack(ICombatUnitPresenter target, int damage, bool isCrit)
    {
        // Each arrow keeps its own numbers: the next may be loosed before this one lands.
        var stats = _heroModel.ttx;
        var aimedAt = target.Object.Position;
        Shoot(
            target,
            damage,
            (_, hit) => OnProjectileComplete(hit.target?.logicalPosition ?? aimedAt, stats, damage, isCrit)
        );
    }

    private void OnProjectileComplete(Vector3 impact, HeroTTX stats, int damage, bool isCrit)
    {
        _attackToPositionStrategy?.Attack(impact.XY, (int)(stats.attackSplash * damage));
        if (!isCrit)
            return;
        _spawnParams.CommonOpt.GOLifeTime = stats.timeAbility;
        if (AASpawnedObject.DoSpawn(null, _template, _spawnParams, spawnAtPosition: true, impact) is not { } spawned)
            return;
        var fire = spawned.Require<AoeImpactorRepeater>();
        Resize(fire, stats.fireshotRadius);
        fire.SetRepeat((int)stats.timeAbility, BurnInterval);
        Arm(fire, (int)(stats.fireshotDamage * damage), BurnInterval);
    }
}
