/*
 * Base for states that carry their own ways out. A machine asks GetTargetState where to go and
 * does the switching itself; the state only answers.
 */
namespace Hexhold.App;

/// <summary>A state that is left by the first of its transitions whose predicate holds.</summary>
public abstract class PredicatedState : IState
{
    private readonly List<PredicatedTransition> transitions = [];

    public abstract void OnEnter();
    public abstract void OnUpdate(float deltaTime);
    public abstract void OnExit();

    public void AddTransition(PredicatedState target, Func<PredicatedState, bool> predicate) =>
        AddTransition(new PredicatedTransition(target, predicate));

    public void AddTransition(PredicatedTransition transition) => transitions.Add(transition);

    public void RemoveTransition(PredicatedTransition transition) => transitions.Remove(transition);

    /// <summary>
    /// The order of adding is the priority: if the first and second predicates both hold, the first
    /// wins and the second is not called. Null means stay.
    /// </summary>
    public PredicatedState? GetTargetState()
    {
        foreach (var transition in transitions)
            if (transition.predicate(this))
                return transition.targetPredicatedState;
        return null;
    }
}
