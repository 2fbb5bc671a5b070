namespace Hexhold.Bosses;

/// <summary>Halts the move agent in a variable.</summary>
public sealed class StopMove_var(string moveAgentKey) : BehaviorNode
{
    private CharacterMoveAgent? _moveAgent;

    protected override void StartAction() => variables.GetIfNull(moveAgentKey, ref _moveAgent).Stop();
}
