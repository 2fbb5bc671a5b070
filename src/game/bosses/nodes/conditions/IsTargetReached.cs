namespace Hexhold.Bosses;

/// <summary>Whether the character has arrived where it was last sent.</summary>
public sealed class IsTargetReached : ConditionNode, IDependencyReceiver<CharacterMoveAgent>
{
    private CharacterMoveAgent _moveAgent = null!;

    public void Inject(CharacterMoveAgent moveAgent) => _moveAgent = moveAgent;

    public override bool Check() => _moveAgent.IsTargetReached();
}
