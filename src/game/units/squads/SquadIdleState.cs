namespace Hexhold.Units;

/// <summary>A squad that waits for its destination.</summary>
public sealed class SquadIdleState(SquadPresenter squad) : SquadState(squad)
{
    public override void OnEnter()
    {
        _squad.moveAgent.speed = 0;
        _squad.Idle();
    }

    public override void OnUpdate(float deltaTime) { }

    public override void OnExit() { }
}
