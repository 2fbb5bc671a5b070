namespace Hexhold.Units;

/// <summary>Base of a squad's states, which run only while the squad has its model and its state machine.</summary>
public abstract class SquadState(SquadPresenter squad) : SymbolState
{
    protected readonly SquadPresenter _squad = squad;

    protected SquadModel Model => _squad.concreteModel!;
    protected UnitPresenter View => _squad.squadUnit;

    protected void UpdateEvery(TimeSpan period) => _squad.squadStateMachine!.SetUpdateTime(period);
}
