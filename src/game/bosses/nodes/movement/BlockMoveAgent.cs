namespace Hexhold.Bosses;

/// <summary>Keeps orders from setting the character in motion, or lets them again.</summary>
public sealed class BlockMoveAgent(bool isBlocking) : BehaviorNode, IDependencyReceiver<CharacterMoveAgent>
{
    private CharacterMoveAgent _moveAgent = null!;

    public void Inject(CharacterMoveAgent moveAgent) => _moveAgent = moveAgent;

    protected override void StartAction() => _moveAgent.isBlocking = isBlocking;
}
