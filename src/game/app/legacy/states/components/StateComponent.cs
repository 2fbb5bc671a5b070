namespace Hexhold.App;

/// <summary>A component that serves as a state of a <see cref="PredciatedStateMachineComponent"/>.</summary>
public abstract class StateComponent : Component, IState
{
    protected StateComponent() => predicatedState = new MockState(this);

    public PredicatedState predicatedState { get; }

    public abstract void OnEnter();
    public abstract void OnUpdate(float deltaTime);
    public abstract void OnExit();

    public void AddTransition(StateComponent state, Func<bool> predicate) =>
        predicatedState.AddTransition(state.predicatedState, _ => predicate());
}
