namespace Hexhold.Bosses;

/// <summary>A node with one child.</summary>
public interface IDecorator
{
    BehaviorNode child { get; }
}
