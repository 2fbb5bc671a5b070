namespace Hexhold.Bosses;

/// <summary>Tries its children in turn until one finishes.</summary>
public class Selector(params BehaviorNode[] children) : SerialComposite(NodeStatus.Finished, children);
