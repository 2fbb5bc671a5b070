/*
 * Adds up frame time from Init until the battle ends and pushes a PointEventInfo to its observer
 * once per period. Set supplies the side, period and amount; Tick does the counting.
 */
namespace Hexhold.BattleCore;

/// <summary>Gives one side a fixed amount every period: the clock of a timed goal.</summary>
public sealed class PointsAddInTimeEmitter : PointsEmitter
{
    private IObserver<PointEventInfo> _pointEventObserver = null!;
    private float _elapsedSeconds;

    public Player Player { get; private set; }
    public float Seconds { get; private set; } = 1f;
    public int Amount { get; private set; } = -1;

    public void Set(Player player, float seconds, int amount) => (Player, Seconds, Amount) = (player, seconds, amount);

    public override void Init(
        IObserver<PointEventInfo> pointEventObserver,
        Observable<BattleConditionEvent> onBattleEnds
    )
    {
        _pointEventObserver = pointEventObserver;
        _elapsedSeconds = 0f;
        Streams.EveryUpdate.TakeUntil(onBattleEnds).Subscribe(Tick).AddTo(this);
    }

    private void Tick(Nothing _)
    {
        _elapsedSeconds += Time.Delta;
        if (_elapsedSeconds < Seconds)
            return;
        // Subtracting instead of zeroing keeps the overshoot, so frame length does not stretch the
        // period: with Seconds at 1, reaching 1.04 fires and leaves 0.04 for the next round.
        _elapsedSeconds -= Seconds;
        _pointEventObserver.OnNext(new PointEventInfo(Amount, Player));
    }
}
