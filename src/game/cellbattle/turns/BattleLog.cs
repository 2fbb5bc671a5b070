namespace Hexhold.CellBattle;

/// <summary>All that happens in a cell battle: the troops at the start, and every turn.</summary>
public sealed class BattleLog
{
    public int lastUnitID;

    /// <summary>Seconds between two turns of the server.</summary>
    public int timeTurn = 10;
    public int cellPosX;
    public int cellPosY;
    public List<ArmyUnitData> listStartUnits = [];
    public List<Turn> turns = [];

    /// <summary>Records every troop of an army, under new ids.</summary>
    public void AddStartUnit(Army army)
    {
        foreach (var unit in army.listUnits)
        {
            var record = unit.data.Copy();
            (record.ID, record.armySide) = (++lastUnitID, army.side);
            listStartUnits.Add(record);
        }
    }

    public Turn? GetTurn(int turnNumber) => turns.Find(turn => turn.turnNumber == turnNumber);

    public TurnStep? GetStep(int turnNumber, int stepNumber) =>
        GetTurn(turnNumber)?.steps.Find(step => step.stepNumber == stepNumber);

    public BattleLog Copy() => Lib.JsonToObject<BattleLog>(Lib.ObjectToJson(this))!;
}
