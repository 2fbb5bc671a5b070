namespace Hexhold.Bosses;

/// <summary>Lets the character go on to where it was last sent.</summary>
public sealed class ResumeMove : BehaviorNode, IDependencyReceiver<CharacterMoveAgent>
{
    private CharacterMoveAgent _moveAgent = null!;

    public void Inject(CharacterMoveAgent moveAgent) => _moveAgent = moveAgent;

    protected override void StartAction() => _moveAgent.Move();
}
