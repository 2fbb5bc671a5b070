/*
 * Checks on every fixed step which of the sides active at Init are beaten, and reports each such
 * loss once through _onBattleEvent. Sides named in Set are passed over but stay on the watch list;
 * what a loss means for the battle is left to the listener.
 */
namespace Hexhold.BattleCore;

/// <summary>A side loses when it has no building and no squad left.</summary>
public sealed class DefaultBattleCondition : BattleCondition
{
    private List<Player> _nonLosingPlayers = [];
    private List<PlayerModel> _activePlayers = [];
    private BattleState _battleState = null!;

    /// <summary>
    /// Keeps the caller's list itself, so later changes to it count too.
    /// </summary>
    public void Set(List<Player> nonLosingPlayers) => _nonLosingPlayers = nonLosingPlayers;

    public override void Init(
        BattleState battleState,
        BattleRepository battleRepository,
        PlayerControllersRepository playerControllersRepository,
        Observable<BattleConditionEvent> onBattleEnd
    )
    {
        _battleState = battleState;
        _activePlayers =
        [
            .. playerControllersRepository
                .GetActiveControllers()
                .Where(controller => controller.player != Player.Neutral)
                .Select(controller => controller.playerModel),
        ];
        Streams.EveryFixedUpdate.TakeUntil(onBattleEnd).Subscribe(UpdateState).AddTo(this);
    }

    private void UpdateState(Nothing _)
    {
        // Runs backwards because RemoveAt shifts the later entries down.
        for (var i = _activePlayers.Count - 1; i >= 0; i--)
        {
            var model = _activePlayers[i];
            if (!IsDefeated(model) || _nonLosingPlayers.Contains(model.player))
                continue;
            // Taken out before the report, so the loss is not raised again on the next step.
            _activePlayers.RemoveAt(i);
            _onBattleEvent.OnNext(new BattleConditionEvent(model.player, isWin: false, isDefaultWinCondition: true));
        }
    }

    private bool IsDefeated(PlayerModel model)
    {
        for (var i = 0; i < _battleState.Buildings.Count; i++)
        {
            if (_battleState.Buildings[i].controller.player == model.player)
                return false;
        }
        // No building is left at this point, so a single squad still keeps the side in the battle.
        return model.squads.Count == 0;
    }
}
