namespace Hexhold.Bosses;

/// <summary>A node with several children in order.</summary>
public interface IComposite
{
    IReadOnlyList<BehaviorNode> childs { get; }
}
