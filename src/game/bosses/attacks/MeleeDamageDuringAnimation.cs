/*
 * Attack starts the animation and creates the melee damage in the same call. Nothing but the delay
 * ties the blow to the swing, so changing the animation means revisiting _damageDelay.
 */
namespace Hexhold.Bosses;

/// <summary>A blow that lands part of the way through its animation.</summary>
public sealed class MeleeDamageDuringAnimation
    : AttackToCombatUnitStrategy,
        IDependencyReceiver<AtlasAnimator>,
        IDependencyReceiver<DamageManager>
{
    internal string _animationName = "ATTACK";
    internal float _damageDelay = 0.5f;
    internal bool _canCaptureBuilding;

    private AtlasAnimator _atlasAnimator = null!;
    private DamageManager _damageManager = null!;

    /// <summary>
    /// Built on first use and then reused, so repeated attacks create no new delegate.
    /// </summary>
    private Action<DamageInfo> _tryCaptureBuilding => field ??= hit => TryCapture(hit.target);

    public void Inject(AtlasAnimator animator) => _atlasAnimator = animator;

    public void Inject(DamageManager damageManager) => _damageManager = damageManager;

    public override void Attack(ICombatUnitPresenter target, int damage)
    {
        _atlasAnimator.timeScale = timeScale;
        _atlasAnimator.PlayOnce(_animationName);
        var onHit = _canCaptureBuilding ? _tryCaptureBuilding : null;
        Damage_Melee.Create(_damageManager, damage, attacker, target, _damageDelay * timeScale, onHit);
    }
}
