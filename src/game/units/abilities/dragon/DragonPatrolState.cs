namespace Hexhold.Units;

/// <summary>A dragon with nothing to burn wheels from one random point of its area to the next.</summary>
public sealed class DragonPatrolState(DragonPresenter dragon) : PredicatedState
{
    private float _timer;

    public override void OnEnter()
    {
        var info = dragon._dragonMoveInfo;
        _timer = 0;
        dragon.moveAgent.destination = info.patrolPosition + Rng.InsideUnitCircle * info.patrolRadius;
    }

    public override void OnUpdate(float deltaTime)
    {
        if (_timer >= dragon._dragonMoveInfo.patrolUpdateTimeSec)
            OnEnter();
        else
            _timer += deltaTime;
    }

    public override void OnExit() { }
}
