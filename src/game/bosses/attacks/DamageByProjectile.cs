/*
 * Shoot is the common path: it sets up the animator, registers a callback for the projectile's
 * start and plays the swing. That callback creates the Damage_Projectile, which reports back
 * through onComplete. The plain Attack passes the handler for rage and capture; a derived class
 * that calls Shoot with its own handler gets neither from here.
 */
namespace Hexhold.Bosses;

/// <summary>Plays an attack whose projectile carries the damage to the target.</summary>
public class DamageByProjectile
    : AttackToCombatUnitStrategy,
        IDependencyReceiver<AtlasAnimator>,
        IDependencyReceiver<DamageManager>,
        IDependencyReceiver<BossRage>,
        IDependencyReceiver<HeroModel>
{
    private const float CaptureDelay = 1;

    internal string _animationName = "ATTACK";

    /// <summary>A hit that leaves a building neutral takes it a moment later.</summary>
    internal bool _canCaptureBuilding;
    internal Action? _onAttackTriggered;

    protected AtlasAnimator _atlasAnimator = null!;
    protected DamageManager _damageManager = null!;
    protected BossRage? _bossRage;
    protected HeroModel _heroModel = null!;

    public void Inject(AtlasAnimator animator) => _atlasAnimator = animator;

    public void Inject(DamageManager damageManager) => _damageManager = damageManager;

    public void Inject(BossRage rage) => _bossRage = rage;

    public void Inject(HeroModel heroModel) => _heroModel = heroModel;

    public override void Attack(ICombatUnitPresenter target, int damage) =>
        Shoot(target, damage, OnProjectileCompleteAction);

    protected void Shoot(
        ICombatUnitPresenter target,
        int damage,
        Action<ProjectileOnCompleteActionInfo, DamageInfo> onComplete
    )
    {
        _atlasAnimator.timeScale = timeScale;
        _atlasAnimator.OverrideSpawnPointLogicalPosition(false);
        // Read at the start of the swing and compared at the launch. If the target's life has
        // changed by then, no damage is created and onComplete is not handed to anything.
        var targetLiveID = target.liveID;
        _atlasAnimator.SetProjectileOnStartAction(projectile =>
        {
            // The target may have left during the swing, and its object may be someone else by now.
            if (target.IsTargetAlive(targetLiveID))
                Damage_Projectile.Create(_damageManager, damage, attacker, target, projectile, onComplete);
        });
        _atlasAnimator.SetAttackTarget(target);
        _atlasAnimator.PlayOnce(_animationName);
        // Runs as the swing starts, before it is known whether anything will be hit.
        _onAttackTriggered?.Invoke();
    }

    private void OnProjectileCompleteAction(ProjectileOnCompleteActionInfo info, DamageInfo hit)
    {
        // A projectile that did not arrive, or whose target is gone, brings neither rage nor
        // capture.
        if (!info.isReachedTarget || hit.target == null)
            return;
        _bossRage?.GainRageFromHurt(hit.damageValue);
        // The routine runs on this component, so it is started only while the component's object
        // is active.
        if (_canCaptureBuilding && hit.target is BuildingPresenterProxy building && Object.IsActive)
            StartRoutine(CaptureIfNeutral(building));
    }

    private IEnumerator CaptureIfNeutral(BuildingPresenterProxy building)
    {
        yield return Wait.Seconds(CaptureDelay);
        // The owner is read after the wait of one second, so a building that someone took in the
        // meantime is left alone.
        if (building.token.player_READONLY == Player.Neutral)
            TryCapture(building);
    }
}
