namespace Hexhold.App;

/// <summary>A machine whose states leave by predicates. A switch takes a whole update.</summary>
public class PredicatedStateMachine : StateMachine<PredicatedState>
{
    public PredicatedStateMachine(PredicatedState beginState) => SetState(beginState);

    public virtual void UpdateFSM(float deltaTime)
    {
        if (!TryTransit())
            currentState?.OnUpdate(deltaTime);
    }

    public bool TryTransit()
    {
        if (currentState?.GetTargetState() is not { } target)
            return false;
        SetState(target);
        return true;
    }
}
