namespace Hexhold.CellBattle;

/// <summary>The turn-based battle.</summary>
public static class CellBattleEvents
{
    public static readonly GameEvent<Hex> BattlePrepare = new(EventName.BattlePrepare);
    public static readonly GameEvent<Turn> BattleServerTurnComplete = new(EventName.BattleServerTurnComplete);

    /// <summary>The cell's column and row, and the side that won.</summary>
    public static readonly GameEvent<int, int, int> CellBattleEnd = new(EventName.CellBattleEnd);
}
