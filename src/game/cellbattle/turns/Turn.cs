namespace Hexhold.CellBattle;

/// <summary>One duel between a troop of each army.</summary>
public sealed class Turn
{
    public int turnNumber;
    public int attackerSide;

    // The server leaves both empty: the troops are in the GetUnit actions.
    public ArmyUnitData unitSide1 = new();
    public ArmyUnitData unitSide2 = new();
    public List<TurnStep> steps = [];
}
