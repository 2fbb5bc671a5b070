namespace Hexhold.App;

/// <summary>The top of a decision tree; it has no work of its own.</summary>
public sealed class RootDecision(int capacity = 0) : DecisionNode(static () => false, capacity)
{
    public override void Do() { }
}
