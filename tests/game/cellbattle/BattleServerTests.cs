using CsCheck;
using Hexhold.CellBattle;
using static Hexhold.CellBattle.ArmyUnitType;

namespace Hexhold.Tests.CellBattles;

public sealed class BattleServerTests : CellBattleTest
{
    [Fact]
    public void AnyTwoArmiesFinishAndTheLogAccountsForEverySoldier()
    {
        DataManager.Init(DataSettingsObject.Load());
        var troop = Gen.Select(
            Gen.Int[0, ArmyKinds.All.Length - 1].Select(index => ArmyKinds.All[index]),
            Gen.OneOf(Gen.Int[0, 3], Gen.Int[0, 200])
        );
        var troops = troop.Array[0, 10].Select(list => list.DistinctBy(entry => entry.Item1).ToArray());
        Gen.Select(troops, troops, Gen.Int)
            .Sample(
                (own, enemy, seed) =>
                {
                    Rng.Seed(seed);
                    var battle = Fight(ArmyOf(1, own), ArmyOf(2, enemy), turns: 2000);
                    var actions = Actions(battle).ToList();
                    Assert.False(battle.isActive);
                    Assert.Equal($"BattleEnd | ArmySide:{battle.winSide} ", $"{actions[^1]}");
                    Assert.Equal(
                        battle.army1.maxUnits
                            + battle.army2.maxUnits
                            - actions.Sum(action => action.GetParamValue(TurnStepParamType.DamageAmount)),
                        battle.army1.amountBattleUnits + battle.army2.amountBattleUnits
                    );
                    Assert.Equal(Lib.ObjectToJson(battle.battleLog), Lib.ObjectToJson(battle.battleLog.Copy()));
                    Logged.Clear();
                },
                threads: 1
            );
    }

    [Fact]
    public void AnAttackerWalksIntoTheTowerTheTrapAndTheWall()
    {
        Level(Tower).listParams = [new(ParamType.Attack, 4)];
        var battle = Fight(
            ArmyOf(1, (Pikeman, 14), (Wall, 1)),
            ArmyOf(2, (Cavalry, 4), (Wall, 1), (Trap, 1), (Tower, 1)),
            turns: 0,
            out var server
        );

        // Against such a full strength the whole reserve is a small troop.
        battle.army1.maxUnits = battle.army2.maxUnits = 1000;
        server.NewTurn();

        string[] steps =
        [
            "AttackSide 1",
            "GetUnit 7 1 1 1 14, GetUnit 8 2 3 1 4",
            "SetWall 2, SetTrap 2, SetTower 2",
            "Move 7 1, Move 8 4",
            "Attack 6 7, Damage 7 4 0 14 6",
            "",
            "Move 7 2",
            "Attack 6 7, Damage 7 4 0 14 2",
            "",
            "Move 7 3",
            "Damage 7 0 4 10 2",
            "Attack 6 7, Damage 7 4 1 9 8",
            "Attack 8 7, Damage 7 12 1 8 6, Attack 7 8, Damage 8 32 3 1 8",
            "Move 7 0, Move 8 0",
            "ReturnUnitToArmy 7 8, ReturnUnitToArmy 8 1",
        ];
        Assert.Equal(
            steps,
            battle.battleLog.turns[0].steps.Select(step => string.Join(", ", step.listActions.Select(Brief)))
        );
        Assert.Equal([1, 0, 0, 0], battle.army2.listUnits.Select(unit => unit.amount));
    }

    [Fact]
    public void AWallOfAFifthLeaves36Of45()
    {
        var battle = Fight(ArmyOf(1, (Pikeman, 10)), ArmyOf(2, (Cavalry, 9), (Wall, 1)), turns: 0, out var server);
        battle.army1.maxUnits = battle.army2.maxUnits = 1000;
        server.NewTurn();
        Assert.Contains("Damage 5 36 3 6 4", Actions(battle).Select(Brief));
    }

    [Theory]
    [InlineData(20, 2, 10)]
    [InlineData(23, 2, 7)]
    [InlineData(50, 5, 0)]
    [InlineData(80, 5, 0)]
    public void DamageKillsWholeSoldiersAndWoundsTheLast(int damage, int lost, int health)
    {
        var troop = new ArmyUnit(Archer, 0) { amount = 5 };
        Assert.Equal((lost, health), (BattleServer.DamageToUnit(troop, damage), troop.healthLastUnit));
    }

    [Theory]
    [InlineData(2, 1, 1, BattleServer.MostBloodlessTurns)]
    [InlineData(1, 1, 2, BattleServer.MostBloodlessTurns)]
    [InlineData(3, 0, 1, 1)]
    [InlineData(0, 0, 2, 1)]
    public void WithoutLossesTheLargerReserveWins(int own, int enemy, int winner, int turns)
    {
        var battle = Fight(ArmyOf(1, (Pikeman, own)), ArmyOf(2, (Pikeman, enemy)), turns: 100);
        Assert.Equal((winner, turns), (battle.winSide, battle.battleLog.turns.Count));
    }

    [Fact]
    public void TheSmallestArmySendsASoldierAndAnEmptyTroopIsPassedOver()
    {
        Level(Archer).listParams.Overwrite(ParamType.Attack, 10);
        var own = ArmyOf(1, (Pikeman, 0), (Archer, 2));
        Assert.Same(own.listUnits[1], BattleServer.GetUnit(own.listUnits, 0));
        var battle = Fight(own, ArmyOf(2, (Pikeman, 1)), turns: 1);
        Assert.Equal(1, battle.winSide);
    }

    private static IEnumerable<TurnStepAction> Actions(CellBattle.Battle battle) =>
        battle.battleLog.turns.SelectMany(turn => turn.steps).SelectMany(step => step.listActions);

    private static string Brief(TurnStepAction action) =>
        $"{action.actionType} {string.Join(' ', action.listParams.Select(param => param.value))}";

    private static CellBattle.Battle Fight(Army own, Army enemy, int turns) => Fight(own, enemy, turns, out _);

    private static CellBattle.Battle Fight(Army own, Army enemy, int turns, out BattleServer server)
    {
        var log = new BattleLog();
        log.AddStartUnit(own);
        log.AddStartUnit(enemy);
        server = new BattleServer();
        server.StartBattle(log);
        while (server.battle.isActive && turns-- > 0)
            server.NewTurn();
        return server.battle;
    }
}
