/*
 * Looks its key up afresh at each start, which lets InjectPrefixPlusLoopIndexRepeater change the
 * key between loops. The blackboard must be injected before the first start.
 */
namespace Hexhold.Bosses;

/// <summary>Hands its child a value from a blackboard before each start, and fails when the key is missing.</summary>
public class BlackboardInjectorDecorator<T>(string key, BehaviorNode node)
    : BehaviorDecorator(node),
        IDependencyReceiver<IBlackBoard<T>>
{
    public string injectedValueKey = key;

    /// <summary>
    /// Checked on construction, so a child that cannot take a T stops the tree from being built
    /// instead of failing in battle.
    /// </summary>
    private readonly IDependencyReceiver<T> _dependencyReceiver =
        node as IDependencyReceiver<T>
        ?? throw new ArgumentException($"Cannot connect {node.GetType().Name} to the incompatible port output");
    private IBlackBoard<T> _blackboard = null!;
    private NodeStatus _nodeStatus;

    public void Inject(IBlackBoard<T> blackboard) => _blackboard = blackboard;

    protected override void StartAction()
    {
        // Stays Failed when the key is missing; the child is then not started, and UpdateAction
        // answers without updating it.
        _nodeStatus = NodeStatus.Failed;
        if (!_blackboard.TryGet(injectedValueKey, out var value))
            return;
        _dependencyReceiver.Inject(value);
        child.OnStart();
        _nodeStatus = NodeStatus.Running;
    }

    protected override NodeStatus UpdateAction() => _nodeStatus == NodeStatus.Running ? child.OnUpdate() : _nodeStatus;

    protected override void EndAction(NodeStatus outcome)
    {
        // Replaces Running, so a later update without a new start does not reach the child.
        _nodeStatus = outcome;
        child.End(outcome);
    }
}
