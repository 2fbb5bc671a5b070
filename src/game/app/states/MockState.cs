namespace Hexhold.App;

/// <summary>Lets any state take part in a <see cref="PredicatedStateMachine"/>.</summary>
public sealed class MockState(IState state) : PredicatedState
{
    public override void OnEnter() => state.OnEnter();

    public override void OnUpdate(float deltaTime) => state.OnUpdate(deltaTime);

    public override void OnExit() => state.OnExit();
}
