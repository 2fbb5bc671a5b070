namespace Hexhold.App;

/// <summary>Holds one current state, and tells states when they are entered and left.</summary>
public class StateMachine<TState>
    where TState : class, IState
{
    public TState? currentState { get; protected set; }

    /// <summary>Switches state; a switch to the current one leaves and re-enters it.</summary>
    public void SetState(TState target)
    {
        currentState?.OnExit();
        currentState = target;
        target.OnEnter();
    }

    public void Close()
    {
        currentState?.OnExit();
        currentState = null;
    }

    /// <summary>Drops the current state without telling it.</summary>
    public void ForceClose() => currentState = null;
}
