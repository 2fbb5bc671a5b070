/*
 * Compares the building's controller on every fixed step with the last one seen, and sends points
 * when it has changed. Set chooses the points, the side to credit and the captors that earn
 * nothing; Init finds the building and starts the ticking, which lasts until the battle's end.
 */
namespace Hexhold.BattleCore;

/// <summary>Gives points once when the building it sits on changes hands.</summary>
public sealed class CombatUnitActionEmitter : PointsEmitter
{
    private readonly List<Player> _exceptablePlayers = [Player.Neutral];
    private int _points;
    private ActionStrategy _action;
    private IObserver<PointEventInfo> _pointEventObserver = null!;
    private ICombatUnitPresenter _target = null!;
    /// <summary>
    /// Null until the first owner is seen, so the starting owner brings no points.
    /// </summary>
    private PlayerController? _prevController;
    private bool _triggered;

    /// <summary>Captures by <paramref name="unpaid"/> count as little as those by the neutral side.</summary>
    public void Set(int points, ActionStrategy action, params IEnumerable<Player> unpaid)
    {
        (_points, _action) = (points, action);
        // The neutral side stays in the list, and repeated calls add to it.
        _exceptablePlayers.AddRange(unpaid);
    }

    public override void Init(
        IObserver<PointEventInfo> pointEventObserver,
        Observable<BattleConditionEvent> onBattleEnds
    )
    {
        _pointEventObserver = pointEventObserver;
        _target = Object.Require<ICombatUnitPresenter>();
        _triggered = false;
        Streams.EveryFixedUpdate.TakeUntil(onBattleEnds).Subscribe(Tick).AddTo(this);
    }

    private void Tick(Nothing _)
    {
        if (_target.controller is not { } owner)
            return;

        if (owner == _prevController || _exceptablePlayers.Contains(owner.player))
            _triggered = false;
        else if (_prevController != null && !_triggered)
        {
            // Blocks a second payment on the very next step: if A loses to B and retakes the
            // building one step later, only the first change pays. A step without a change lifts
            // the block.
            _triggered = true;
            _pointEventObserver.OnNext(new PointEventInfo(_points, Credited(_prevController, owner)));
        }
        _prevController = owner;
    }

    private Player Credited(PlayerController loser, PlayerController captor) =>
        _action switch
        {
            ActionStrategy.Lose => loser.player,
            ActionStrategy.Capture => captor.player,
            _ => throw new InvalidOperationException($"There is no action for {_action}"),
        };
}
