namespace Hexhold.Bosses;

/// <summary>Runs its children in turn until one fails.</summary>
public class Sequence(params BehaviorNode[] children) : SerialComposite(NodeStatus.Failed, children);
