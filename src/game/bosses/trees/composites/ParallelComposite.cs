namespace Hexhold.Bosses;

/// <summary>Runs all its children at once, updating the last first, until one breaks it off or none is left.</summary>
public abstract class ParallelComposite(BehaviorNode[] children) : BehaviorComposite(children)
{
    private readonly List<BehaviorNode> _runningChilds = [];

    /// <summary>The status once every child has stopped without breaking it off.</summary>
    protected abstract NodeStatus ExhaustedStatus { get; }

    protected abstract bool BreaksOn(NodeStatus status);

    protected override void StartAction()
    {
        _runningChilds.Clear();
        for (var i = 0; i < childs.Count; i++)
        {
            childs[i].OnStart();
            _runningChilds.Add(childs[i]);
        }
    }

    protected override NodeStatus UpdateAction()
    {
        for (var i = _runningChilds.Count - 1; i >= 0; i--)
        {
            var status = _runningChilds[i].OnUpdate();
            if (status == NodeStatus.Running)
                continue;
            if (BreaksOn(status))
                return status;
            _runningChilds[i].End(status);
            _runningChilds.RemoveAt(i);
        }
        return _runningChilds.Count == 0 ? ExhaustedStatus : NodeStatus.Running;
    }

    protected override void EndAction(NodeStatus outcome)
    {
        foreach (var child in _runningChilds)
            child.End(outcome);
    }
}
