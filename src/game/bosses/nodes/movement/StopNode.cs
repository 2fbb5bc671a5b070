/*
 * Stops the injected move agent once, when the node starts, and overrides no update step of its
 * own.
 */
namespace Hexhold.Bosses;

/// <summary>Halts the character.</summary>
public sealed class StopNode : BehaviorNode, IDependencyReceiver<CharacterMoveAgent>
{
    private CharacterMoveAgent _moveAgent = null!;

    public void Inject(CharacterMoveAgent moveAgent) => _moveAgent = moveAgent;

    protected override void StartAction() => _moveAgent.Stop();
}
