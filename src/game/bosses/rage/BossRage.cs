/*
 * Keeps a rage value and a separate rage mode that other components subscribe to. Damage raises
 * the value by way of GainRageFromHurt; at FullRage the mode turns on, a timer then drains the
 * value, and at zero the mode turns off again. The model and the subscription holder must be
 * injected before InitBehavior, which makes all the connections.
 */
namespace Hexhold.Bosses;

/// <summary>A meter that fills as a boss hurts and is hurt. Full, it enrages the boss until it has drained.</summary>
public sealed class BossRage
    : Component,
        IDependencyReceiver<BossModel>,
        IDependencyReceiver<CompositeDisposable>,
        IInitiableBehavior
{
    public const int FullRage = 100;

    /// <summary>
    /// Caps the value, while the mode turns on at exactly FullRage, so with a lower cap the boss
    /// would never rage.
    /// </summary>
    public int maxRage = FullRage;
    internal Action? _onEnterToRage;
    internal Action? _onExitFromRage;

    private readonly ObservableValue<float> _rage = new(0);
    private readonly ObservableValue<bool> _rageMode = new(false);
    private BossModel _bossModel = null!;
    private CompositeDisposable _compositeDisposable = null!;

    /// <summary>The most rage that one hit gives.</summary>
    public float rageThreshold { get; set; } = 20;
    public float rageReduceSeconds { get; set; } = 1;
    public float rageReduceAmount { get; set; } = 10;

    /// <summary>Rage for each point of damage.</summary>
    public float rageGainModifier { get; set; } = 0.1f;
    public ReadOnlyValue<float> rage => _rage;
    public ReadOnlyValue<bool> rageMode => _rageMode;

    public void Inject(BossModel model) => _bossModel = model;

    public void Inject(CompositeDisposable subscriptions) => _compositeDisposable = subscriptions;

    public void InitBehavior()
    {
        // The period is read here once, so a later change of rageReduceSeconds has no effect,
        // whereas rageReduceAmount is read on each tick.
        var drainTicks = Streams.Interval(rageReduceSeconds, TimeBase.Fixed);
        // Holds the running drain timer; giving it a new subscription or null disposes of the one
        // before, so two drains never run together.
        var drain = new SerialDisposable();
        _compositeDisposable.Add(drain);
        _compositeDisposable.Add(_bossModel.onDamageReceived.Subscribe(GainRageFromHurt));
        // Only the two ends switch the mode. A value in between leaves it alone, which keeps the
        // boss raging all the way down from 100 to 0.
        _compositeDisposable.Add(
            _rage.Where(value => value is 0 or FullRage).Subscribe(value => _rageMode.Value = value == FullRage)
        );
        // Skips the value that is replayed on subscribing, or the exit callback would run at the
        // start without any rage having ended.
        _compositeDisposable.Add(
            _rageMode
                .Skip(1)
                .Subscribe(isRaging =>
                {
                    drain.Disposable = isRaging ? drainTicks.Subscribe(_ => ReduceRage()) : null;
                    (isRaging ? _onEnterToRage : _onExitFromRage)?.Invoke();
                })
        );
    }

    public bool IsInRageMode() => _rageMode.Value;

    public void GainRageFromHurt(int damage)
    {
        // Hits during rage add nothing, so they can't prolong it. With the default settings 150
        // damage gives 15 rage, and 500 gives 20 rather than 50.
        if (!IsInRageMode())
            _rage.Value = MathF.Min(_rage.Value + MathF.Min(rageGainModifier * damage, rageThreshold), maxRage);
    }

    public void GainRageFromDamage(int enemyDamage) => GainRageFromHurt(enemyDamage);

    /// <summary>
    /// Stopping at exactly 0 matters, because that value ends the rage. By default a full meter
    /// takes ten ticks of one second.
    /// </summary>
    public void ReduceRage() => _rage.Value = MathF.Max(0, _rage.Value - rageReduceAmount);
}
