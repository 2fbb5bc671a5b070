namespace Hexhold.Bosses;

/// <summary>Runs its child a number of times, or for ever.</summary>
public class Repeater<TNode>(TNode node) : BehaviorDecorator<TNode>(node)
    where TNode : BehaviorNode
{
    /// <summary>Endless when negative.</summary>
    internal int _loops = -1;
    internal bool _breakOnFail;
    internal bool _breakOnSucceed;

    private bool _isRunning;

    /// <summary>How many loops have ended.</summary>
    public int currentLoop { get; private set; }

    protected virtual void BeforeChildStart() { }

    protected override void StartAction()
    {
        _isRunning = false;
        currentLoop = 0;
    }

    protected override NodeStatus UpdateAction()
    {
        if (currentLoop == _loops)
            return NodeStatus.Finished;
        if (!_isRunning)
        {
            BeforeChildStart();
            child.OnStart();
            _isRunning = true;
        }
        var status = child.OnUpdate();
        if (status == NodeStatus.Running)
            return status;
        _isRunning = false;
        currentLoop++;
        var breaks = status == NodeStatus.Failed ? _breakOnFail : _breakOnSucceed;
        if (breaks && currentLoop != _loops)
            return status;
        child.End(status);
        return NodeStatus.Running;
    }
}

/// <summary>A repeater over a node of any kind.</summary>
public sealed class Repeater(BehaviorNode node) : Repeater<BehaviorNode>(node);
