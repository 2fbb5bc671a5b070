namespace Hexhold.Bosses;

/// <summary>Repeats its child until it fails.</summary>
public sealed class UntilFail(BehaviorNode node) : UntilDecorator(NodeStatus.Failed, node);
