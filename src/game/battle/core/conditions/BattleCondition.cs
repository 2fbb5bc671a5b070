namespace Hexhold.BattleCore;

/// <summary>Watches the battle and reports when a side wins or loses.</summary>
public abstract class BattleCondition : Component
{
    private protected readonly Signal<BattleConditionEvent> _onBattleEvent = new();

    public Observable<BattleConditionEvent> onBattleEvent => _onBattleEvent;

    public abstract void Init(
        BattleState battleState,
        BattleRepository battleRepository,
        PlayerControllersRepository playerControllersRepository,
        Observable<BattleConditionEvent> onBattleEnd
    );
}
