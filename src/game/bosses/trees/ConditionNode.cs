namespace Hexhold.Bosses;

/// <summary>Finishes when its test holds and fails otherwise.</summary>
public abstract class ConditionNode : BehaviorNode, ICondition
{
    public abstract bool Check();

    protected override NodeStatus UpdateAction() => FinishedIf(Check());
}
