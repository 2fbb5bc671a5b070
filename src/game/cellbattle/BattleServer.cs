namespace Hexhold.CellBattle;

/// <summary>Simulates a cell battle: every few seconds a whole turn, which it writes to the log and announces.</summary>
public sealed partial class BattleServer : Component
{
    /// <summary>Wounds heal at home, so two last survivors may never kill each other. After this many turns they stop.</summary>
    public const int MostBloodlessTurns = 20;

    private const float SecondsToFirstTurn = 3;
    private const int MostDraws = 1000;

    public readonly Battle battle = new();

    private float _timer;
    private int _numberTurn;
    private int _numberStep;
    private int _bloodlessTurns;
    private Turn _turn = new();
    private TurnStep _turnStep = new();

    private int Soldiers => battle.army1.amountBattleUnits + battle.army2.amountBattleUnits;

    private bool IsOver =>
        battle.army1.amountBattleUnits == 0
        || battle.army2.amountBattleUnits == 0
        || _bloodlessTurns >= MostBloodlessTurns;

    /// <summary>The troop at the index or, if that has no soldiers, one drawn from the first three that has.</summary>
    public static ArmyUnit GetUnit(List<ArmyUnit> list, int index)
    {
        var unit = list[index];
        for (var draw = 0; unit.amount == 0 && draw < MostDraws; draw++)
            unit = list[Rng.Range(0, Math.Min(list.Count, ArmyKinds.Fighting.Length))];
        return unit;
    }

    public void StartBattle(BattleLog battleLog)
    {
        Trace("[BattleServer] StartBattle");
        battle.Init(battleLog);
        _timer = SecondsToFirstTurn;
        _numberTurn = _numberStep = _bloodlessTurns = 0;
        battle.isActive = true;
    }

    internal void NewTurn()
    {
        battle.AddTurn(_turn = new Turn { turnNumber = ++_numberTurn });
        _numberStep = 0;
        Trace($"[BattleServer] [Turn:{_numberTurn}] Start --------------------");

        // An army that came without soldiers has nobody to send.
        if (!IsOver)
        {
            var before = Soldiers;
            Duel();
            _bloodlessTurns = Soldiers < before ? 0 : _bloodlessTurns + 1;
        }
        EndTurn();
    }

    protected override void LateUpdate()
    {
        if (!battle.isActive || (_timer -= Time.Delta) > 0)
            return;
        _timer = battle.battleLog.timeTurn;
        NewTurn();
    }

    private static void Trace(string line) => Log.Info($"{(int)Time.Now} {line}");

    private void EndTurn()
    {
        Trace($"[BattleServer >>>] [Turn:{_numberTurn}] End ========================");
        if (IsOver)
            EndBattle();
        CellBattleEvents.BattleServerTurnComplete.Send(_turn);
    }

    private void EndBattle()
    {
        battle.isActive = false;
        battle.winSide = battle.army1.amountBattleUnits > battle.army2.amountBattleUnits ? 1 : 2;
        AddStep();
        SaveToBattleLog(TurnStepActionType.BattleEnd, (TurnStepParamType.ArmySide, battle.winSide));
        Log.Info("BattleLog\n" + Lib.ObjectToJson(battle.battleLog));
    }

    private void AddStep() => _turn.steps.Add(_turnStep = new TurnStep { stepNumber = ++_numberStep });

    private void SaveToBattleLog(TurnStepActionType actionType, params ReadOnlySpan<(TurnStepParamType, int)> arguments)
    {
        var action = new TurnStepAction(actionType);
        foreach (var (type, value) in arguments)
            action.AddParam(type, value);
        SaveToBattleLog(action);
    }

    private void SaveToBattleLog(TurnStepAction action)
    {
        _turnStep.listActions.Add(action);
        Trace($"[BattleServer] [Turn:{_numberTurn}] [Step:{_numberStep}] {action}");
    }
}
