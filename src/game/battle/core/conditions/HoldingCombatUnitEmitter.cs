/*
 * Times on fixed steps how long the same controller has held the building, and sends points to
 * that holder, the neutral side included, when the set period has passed. A change of holder
 * starts the count anew.
 */
namespace Hexhold.BattleCore;

/// <summary>Gives points to whoever holds the building it sits on, for every period of holding.</summary>
public sealed class HoldingCombatUnitEmitter : PointsEmitter
{
    private int _pointsToAdd = 1;
    private float _secondsToAdd = 1f;
    private ICombatUnitPresenter _combatUnit = null!;
    private PlayerController? _previousController;
    private IObserver<PointEventInfo> _pointsObserver = null!;
    private float _captureSeconds;

    public void Set(int pointsToAdd, float secondsToAdd) => (_pointsToAdd, _secondsToAdd) = (pointsToAdd, secondsToAdd);

    public override void Init(
        IObserver<PointEventInfo> pointEventObserver,
        Observable<BattleConditionEvent> onBattleEnds
    )
    {
        _combatUnit = Object.Require<ICombatUnitPresenter>();
        _pointsObserver = pointEventObserver;
        Streams.EveryFixedUpdate.TakeUntil(onBattleEnds).Subscribe(Tick).AddTo(this);
    }

    private void Tick(Nothing _)
    {
        // Without a controller the count stands still and is kept.
        if (_combatUnit.controller is not { } holder)
            return;

        if (holder != _previousController)
            _captureSeconds = 0f;
        else if (_captureSeconds < _secondsToAdd)
            _captureSeconds += Time.FixedDelta;
        else
        {
            // With a period of 1 s and steps of 0.5 s, the count goes 0, 0.5, 1 and the fourth
            // step pays. The paying step adds no time, so payments come 1.5 s apart.
            _captureSeconds = 0f;
            _pointsObserver.OnNext(new PointEventInfo(_pointsToAdd, holder.player));
        }
        _previousController = holder;
    }
}
