namespace Hexhold.CellBattle;

/// <summary>The state of a cell battle. The server and the client each hold their own; side 1 is the player's.</summary>
public sealed class Battle
{
    /// <summary>The server is running turns.</summary>
    public bool isActive;

    /// <summary>Of the turn that the client shows.</summary>
    public int attackSide;

    /// <summary>0 until the end.</summary>
    public int winSide;
    public Army army1 = new();
    public Army army2 = new();
    public BattleLog battleLog = new();

    public void Init(BattleLog battleLog)
    {
        this.battleLog = battleLog;
        army1 = new Army(1, battleLog.listStartUnits);
        army2 = new Army(2, battleLog.listStartUnits);
        attackSide = winSide = 0;
    }

    public void AddTurn(Turn turn) => battleLog.turns.Add(turn);

    public Army ArmyOf(int side) => side == 1 ? army1 : army2;
}
