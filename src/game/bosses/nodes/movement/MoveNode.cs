namespace Hexhold.Bosses;

/// <summary>Base of the nodes that walk the character, and halt it however they end.</summary>
public abstract class MoveNode(string? moveAgentKey) : BehaviorNode, IDependencyReceiver<CharacterMoveAgent>
{
    private CharacterMoveAgent? _moveAgent;
    private bool _canWalk;

    /// <summary>The injected agent, or else the one in the tree's variables.</summary>
    protected CharacterMoveAgent MoveAgent =>
        moveAgentKey == null ? _moveAgent! : variables.GetIfNull(moveAgentKey, ref _moveAgent);

    public void Inject(CharacterMoveAgent moveAgent) => _moveAgent = moveAgent;

    /// <summary>Chooses where to go; false when there is nowhere.</summary>
    protected abstract bool Aim();

    protected abstract NodeStatus Walk();

    protected NodeStatus WalkTo(Vector2 position)
    {
        if (MoveAgent.IsTargetReached(position))
            return NodeStatus.Finished;
        MoveAgent.MoveTo(position);
        return NodeStatus.Running;
    }

    protected sealed override void StartAction() => _canWalk = Aim();

    protected sealed override NodeStatus UpdateAction() => _canWalk ? Walk() : NodeStatus.Failed;

    protected override void EndAction(NodeStatus outcome) => MoveAgent.Stop();
}
