namespace Hexhold.Bosses;

/// <summary>Logs its life and answers a fixed status, for trying out trees.</summary>
public sealed class TestNode(NodeStatus returnResult) : BehaviorNode
{
    internal NodeStatus _returnResult = returnResult;

    protected override void StartAction() => Log.Info("Start action of " + nodeLabel);

    protected override NodeStatus UpdateAction()
    {
        Log.Info("Updating of " + nodeLabel);
        return _returnResult;
    }

    protected override void FinishAction() => Log.Info("Finished of " + nodeLabel);

    protected override void FailAction() => Log.Info("Failed of " + nodeLabel);
}
