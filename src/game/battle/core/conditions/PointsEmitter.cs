namespace Hexhold.BattleCore;

/// <summary>A source of points toward the battle's goal.</summary>
public abstract class PointsEmitter : Component
{
    /// <summary>How much more the computer wants the building that carries this emitter than an ordinary one.</summary>
    public float AiRageCoefficient { get; init; } = 3f;

    public abstract void Init(
        IObserver<PointEventInfo> pointEventObserver,
        Observable<BattleConditionEvent> onBattleEnds
    );
}
