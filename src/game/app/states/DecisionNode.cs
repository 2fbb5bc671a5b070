/*
 * Runs a node's own work and then that of its direct children in the order they were added. Each
 * child's predicate is asked just before its turn, so the work of an earlier child can make a
 * later one ready. Update does not ask the node's own predicate; that is left to the caller.
 */
namespace Hexhold.App;

/// <summary>A decision with one level of sub-decisions.</summary>
public abstract class DecisionNode(Func<bool> transitionPredicate, int capacity = 0) : IDecisionNode
{
    private readonly List<DecisionNode> decisions = new(capacity);
    private Func<bool> transitionPredicate = Required(transitionPredicate);

    /// <summary>Does this node's work and that of every ready child; grandchildren are not visited.</summary>
    public virtual void Update()
    {
        Do();
        // Count is read again at each pass, so a child added by a running Do is still reached; a
        // foreach would throw on the changed list.
        for (var i = 0; i < decisions.Count; i++)
            if (decisions[i].IsReady())
                decisions[i].Do();
    }

    public virtual void ChangePredicate(Func<bool> predicate) => transitionPredicate = Required(predicate);

    public virtual bool IsReady() => transitionPredicate();

    public abstract void Do();

    public void AddDecision(DecisionNode decision)
    {
        if (decision is null)
            throw new ArgumentException("Decision can't be null");
        if (decisions.Contains(decision))
            throw new ArgumentException("Trying to add duplicate decision");
        decisions.Add(decision);
    }

    public void AddDecisions(params IEnumerable<DecisionNode> decisions) => this.decisions.AddRange(decisions);

    public bool RemoveDecision(DecisionNode decision) => decisions.Remove(decision);

    /// <summary>
    /// Guards both the constructor and ChangePredicate, so IsReady can call the predicate without a
    /// null check.
    /// </summary>
    private static Func<bool> Required(Func<bool>? predicate) =>
        predicate ?? throw new ArgumentException("Transition predicate can't be null");
}
