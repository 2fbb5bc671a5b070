namespace Hexhold.Bosses;

/// <summary>Repeats its child until it finishes.</summary>
public sealed class UntilSucceed(BehaviorNode node) : UntilDecorator(NodeStatus.Finished, node);
