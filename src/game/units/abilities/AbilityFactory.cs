/*
 * Counts the time since an ability was last used and refuses CreateAbility while the ability isn't
 * marked ready. Tick runs on each fixed update from construction until Dispose and publishes the
 * progress and readiness that others can watch. CreateAbility restarts the count, reports the use
 * and then leaves the actual effect to the subclass's CreateAbilityHook.
 */
namespace Hexhold.Units;

/// <summary>One ability of one side: keeps its cooldown and is the only way to use it.</summary>
public abstract class AbilityFactory : IDisposable
{
    private static readonly TimeSpan Never = TimeSpan.FromDays(100);

    protected readonly IBattleEventListener battleEventListener;
    protected readonly CompositeDisposable subscriptions = [];
    protected bool _isStopCooldown;
    private readonly ObservableValue<float> _cooldownProgress = new(0);
    private readonly ObservableValue<bool> _canProduceOne = new(false);
    private float elapsedSec;

    protected AbilityFactory(
        AbilityType abilityType,
        PlayerController controller,
        IBattleEventListener battleEventListener,
        bool isAvailableAtStart = false,
        bool isBlockAbility = false
    )
    {
        this.abilityType = abilityType;
        this.controller = controller;
        this.battleEventListener = battleEventListener;
        cooldown = isBlockAbility ? Never : controller.playerModel.armyConfig.abilitiesTTX.GetCooldown(abilityType);
        // Even an ability available at the start reads as not ready until the first Tick publishes
        // it.
        elapsedSec = isAvailableAtStart ? (float)cooldown.TotalSeconds : 0;
        Streams.EveryFixedUpdate.Subscribe(_ => Tick()).AddTo(subscriptions);
    }

    public AbilityType abilityType { get; }
    public PlayerController controller { get; }
    public TimeSpan cooldown { get; }

    /// <summary>From 0 right after a use to 1 when ready.</summary>
    public ReadOnlyValue<float> cooldownProgress => _cooldownProgress;
    public ReadOnlyValue<bool> canProduceOne => _canProduceOne;

    /// <summary>Uses the ability; the caller has spent the charge. The callback removes the aiming area.</summary>
    public object CreateAbility(Vector2 worldPosition, Action? abilityAreaDestroyCallback = null)
    {
        if (!canProduceOne.Value)
            throw new InvalidOperationException("You can't produce ability while cooldown time isn't up");

        elapsedSec = 0;
        battleEventListener.OnAbilityUsing(abilityType, controller.player);
        // For the Hero type no removal of an ability charge is announced.
        if (abilityType != AbilityType.Hero)
            BattleEvents.OnBattleResourceRemove.Send(
                new ResourceEffectInfo(BattleResource.Ability, 1, worldPosition, abilityType, controller.player)
            );
        return CreateAbilityHook(worldPosition, abilityAreaDestroyCallback);
    }

    /// <summary>
    /// An override must call this one, or the ticks go on.
    /// </summary>
    public virtual void Dispose() => subscriptions.Dispose();

    protected abstract object CreateAbilityHook(Vector2 worldPosition, Action? abilityAreaDestroyCallback);

    private void Tick()
    {
        _cooldownProgress.Value = Maths.Clamp01(CountProgress());
        // The exact comparison works because the clamp turns anything past the end into 1: with a
        // cooldown of 20 seconds, 5 elapsed give 0.25 and 21 give 1.
        _canProduceOne.Value = _cooldownProgress.Value == 1;
    }

    private float CountProgress()
    {
        // Returns early so that a zero cooldown is always ready and isn't used as a divisor below.
        if (cooldown == TimeSpan.Zero)
            return 1;
        // A stopped cooldown keeps the time it has reached and goes on from there.
        if (!_isStopCooldown)
            elapsedSec += Time.FixedDelta;
        return elapsedSec / (float)cooldown.TotalSeconds;
    }
}
