/*
 * Extends the fixed wait with a subscription to the rage mode, so that each change of mode
 * restarts the clock and the whole wait is due again. The rage and the subscription holder must be
 * injected before InitBehavior.
 */
namespace Hexhold.Bosses;

/// <summary>A cooldown that starts over whenever the boss's rage begins or ends.</summary>
public sealed class CooldownWithRage
    : FixedCooldown,
        IDependencyReceiver<BossRage>,
        IDependencyReceiver<CompositeDisposable>
{
    private BossRage _bossRage = null!;
    private CompositeDisposable _compositeDisposable = null!;

    public void Inject(BossRage rage) => _bossRage = rage;

    public void Inject(CompositeDisposable subscriptions) => _compositeDisposable = subscriptions;

    public override void InitBehavior()
    {
        base.InitBehavior();
        _compositeDisposable.Add(_bossRage.rageMode.Subscribe(_ => RestartCooldown()));
    }
}
