namespace Hexhold.App;

/// <summary>A state of a <see cref="StateMachine{TState}"/>.</summary>
public interface IState
{
    void OnEnter();
    void OnUpdate(float deltaTime);
    void OnExit();
}
