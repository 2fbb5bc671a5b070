/*
 * Paces the shots and leaves the choice of target to Attack in a subclass. UpdateState calls
 * Attack when the timer has come due and the last shot is a full cooldown old; Attack then calls
 * ShootProjectile, which starts the animation. The projectile appears later through a callback,
 * and only then is the damage created, for the target remembered in _target.
 */
namespace Hexhold.Units;

/// <summary>A building that shoots projectiles at its own pace.</summary>
public abstract class AttackBuildingBehaviour : BuildingBehaviour
{
    internal EllipseArea attackArea = null!;
    internal CustomTransformScaler radiusScaler = null!;
    internal AtlasAnimator atlasAnimator = null!;
    protected IncrementalTimer attackCooldownTimer;
    private readonly ProjectileOnStartActionDelegate _onProjectileStarted;
    private readonly Action<string?, string?> _onAnimationStateChanged;
    private ICombatUnitPresenter? _target;
    private bool _mustHideBuilding;
    private bool _isAttackDue;
    private float _lastShootTime = float.MinValue;

    protected AttackBuildingBehaviour()
    {
        _onProjectileStarted = OnProjectileStarted;
        // Leaving the ATTACK state only raises a flag; the next UpdateState does the hiding.
        _onAnimationStateChanged = (previous, _) => _mustHideBuilding |= previous == "ATTACK";
    }

    /// <summary>
    /// With a cooldown of 2 and a shot at 10, this holds from 12 on. The initial float.MinValue
    /// lets the first shot through.
    /// </summary>
    private bool IsReloaded => _lastShootTime + buildingModel.attackCooldown <= Time.Now;

    protected abstract void Attack();

    protected override void Init()
    {
        base.Init();
        _lastShootTime = float.MinValue;
        var radius = attackArea.Radius = buildingModel.attackDistance;
        radiusScaler.SetScale(new Vector3(radius, radius, 1));
        atlasAnimator.Initialize();
        atlasAnimator.SetOnAnimationStateChangedAction(_onAnimationStateChanged);
        atlasAnimator.logicalPosition = Position;
        atlasAnimator.PlayIdle();
    }

    protected override void OnOwnerChanged()
    {
        base.OnOwnerChanged();
        // A new owner waits out a whole cooldown and does not inherit a shot that was already due.
        RestartReload();
    }

    protected override void UpdateState(UpdateToken update)
    {
        base.UpdateState(update);
        HideBuildingIfNeeded();

        // The timer keeps its phase and can come a fraction of a frame early; that shot is held, not dropped.
        _isAttackDue |= attackCooldownTimer.IsTriggered(buildingModel.attackCooldown, update.deltaTime);
        if (!_isAttackDue || !IsReloaded)
            return;
        // Cleared before Attack, so a turn that finds no target is spent and the next try waits
        // for the timer.
        _isAttackDue = false;
        Attack();
    }

    protected void RestartReload()
    {
        attackCooldownTimer.Reset();
        _isAttackDue = false;
    }

    protected void ShootProjectile(ICombatUnitPresenter target)
    {
        // Guards the pace for calls that do not come through UpdateState.
        if (!IsReloaded)
            return;

        _lastShootTime = Time.Now;
        _target = target;
        atlasAnimator.SetAttackInterval(buildingModel.attackCooldown);
        atlasAnimator.LookAt(target.logicalPosition.XY);
        atlasAnimator.SetAttackTarget(target);
        atlasAnimator.PlayAttackOnce();
        atlasAnimator.SetProjectileOnStartAction(_onProjectileStarted);
        RevealBuildingIfNeeded(target);
    }

    private void OnProjectileStarted(AASpawnedProjectile projectile)
    {
        // Reads the damage when the projectile starts, so a change since ShootProjectile counts.
        Damage_Projectile.Create(damageManager, buildingModel.damage, buildingPresenter, _target, projectile);

        var type = buildingPresenter.token.buildingType;
        if (type is BuildType.Tower or BuildType.Trebushet)
            atlasAnimator.PlayIdle();
        // Only a trebuchet's projectile is set up for the fog, and only when it carries the
        // component.
        if (type == BuildType.Trebushet && _target is not null && BattleManager.instance!.isEnabledFogOfWar)
            projectile.Get<FogOfWarProjectile>()?.Init(buildingPresenter, _target);
    }

    private void RevealBuildingIfNeeded(ICombatUnitPresenter target)
    {
        // Shooting at Player1 shows the shooter to the human until the attack animation has ended.
        if (target.token.player_READONLY == Player.Player1)
            buildingPresenter.token.isRevealedForHuman = true;
    }

    private void HideBuildingIfNeeded()
    {
        if (!_mustHideBuilding)
            return;
        _mustHideBuilding = false;
        buildingPresenter.token.isRevealedForHuman = false;
    }
}
