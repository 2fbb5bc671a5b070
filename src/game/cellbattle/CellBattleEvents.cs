namespace Hexhold.CellBattle;

/// <summary>The turn-based battle.</summary>
public static class CellBattleEvents
{
    public static readonly GameEvent<Hex> BattlePrepare = new(EventName.BattlePrepare);
    public static readonly GameEvent<Turn> BattleServerTurnComplete = new(EventName.BattleServerTurnComplete);
    public static readonly GameEvent<int, int, int> CellBattleEnd = new(EventName.CellBattleEnd);
}
