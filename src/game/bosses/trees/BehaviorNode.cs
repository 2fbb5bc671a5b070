namespace Hexhold.Bosses;

/// <summary>A node of a behaviour tree. One that overrides only its start acts once and finishes on its first update.</summary>
public abstract class BehaviorNode : IBehaviorNode
{
    public string nodeLabel = "";
    public Breakpoint breakpoint;

    private VariableDictionary? _variables;

    public bool isRunning { get; private set; }

    public VariableDictionary variables
    {
        get =>
            _variables
            ?? throw new InvalidOperationException("Assign VariableDictionary to BehaviorTree before use variables");
        set => _variables = value;
    }

    /// <summary>The nodes directly below this one, in order.</summary>
    internal virtual IEnumerable<BehaviorNode> Connections => [];

    public void OnStart()
    {
        isRunning = true;
        StartAction();
    }

    public NodeStatus OnUpdate() => UpdateAction();

    public void OnFinish()
    {
        isRunning = false;
        FinishAction();
    }

    public void OnFail()
    {
        isRunning = false;
        FailAction();
    }

    /// <summary>Fails the node for a failed outcome and finishes it for any other.</summary>
    internal void End(NodeStatus outcome)
    {
        if (outcome == NodeStatus.Failed)
            OnFail();
        else
            OnFinish();
    }

    protected static NodeStatus FinishedIf(bool success) => success ? NodeStatus.Finished : NodeStatus.Failed;

    protected virtual void StartAction() { }

    protected virtual NodeStatus UpdateAction() => NodeStatus.Finished;

    protected virtual void FinishAction() => EndAction(NodeStatus.Finished);

    protected virtual void FailAction() => EndAction(NodeStatus.Failed);

    /// <summary>For nodes that tidy up the same way whether they finish or fail.</summary>
    protected virtual void EndAction(NodeStatus outcome) { }
}
