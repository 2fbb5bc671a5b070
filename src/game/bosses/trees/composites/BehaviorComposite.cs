namespace Hexhold.Bosses;

/// <summary>Base of the nodes with several children.</summary>
public abstract class BehaviorComposite(BehaviorNode[] children) : BehaviorNode, IComposite
{
    public virtual IReadOnlyList<BehaviorNode> childs => children;

    internal override IEnumerable<BehaviorNode> Connections => children;
}
