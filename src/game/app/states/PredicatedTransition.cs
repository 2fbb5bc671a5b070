namespace Hexhold.App;

/// <summary>A way out of a state, taken when its predicate holds for that state.</summary>
public sealed class PredicatedTransition(PredicatedState targetPredicatedState, Func<PredicatedState, bool> predicate)
{
    public PredicatedState targetPredicatedState { get; } = targetPredicatedState;
    public Func<PredicatedState, bool> predicate { get; } = predicate;
}
