namespace Hexhold.Bosses;

/// <summary>A squad as graphs see it.</summary>
public sealed class ObjUnitData(SquadPresenter squad)
{
    /// <summary>Null once the squad has left the field.</summary>
    public SquadModel? squadModel => squad.concreteModel;
}
