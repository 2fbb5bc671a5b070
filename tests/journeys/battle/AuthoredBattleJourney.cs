/*
 * Loads a battle from the JSON in Record, starts it under its own Runner, and checks that what the
 * record says is what happens. Play runs in battle time: the opening state first, then a
 * construction on the marked ruin, then the waves, and at last the end by the clock. The numbers
 * in the checks follow from the record, so the two must be changed together.
 */
using static Hexhold.Journeys.BattleSteps;

namespace Hexhold.Journeys;

/// <summary>A battle described by one record plays as written under a runner that adds nothing of its own.</summary>
internal sealed class AuthoredBattleJourney : Journey
{
    private const string SceneName = "Skirmish";

    private const string Record = """
        {
          "field": "meadow_crossroads", "goal": "SurviveForTime", "minutes": 0.5,
          "initPoints": 600, "crowns": [0, 550, 590], "onlyListed": true,
          "player": { "food": 77, "foodSeconds": 600, "arrows": 2, "levels": { "Stable": 0 } },
          "computer": { "enabled": false },
          "buildings": [
            { "type": "Tower", "owner": "Player1", "at": [-19, -1], "level": 4, "garrison": { "Swordsman": 12 } },
            { "owner": "Player1", "at": [-17, 6], "marker": "Yard" },
            { "type": "House", "at": [-12, -6], "goal": true },
            { "type": "House", "owner": "Player2", "at": [19, 0], "garrison": { "Archer": 5, "Cavalry": 2 } }
          ],
          "waves": [{ "at": [24, 6], "warrior": "Archer", "seconds": 4, "delay": 6, "sizes": [2, 3], "limited": true }]
        }
        """;

    public override string Name => "authored-battle";

    protected override Action[] Launches => [Play];

    private static void Play()
    {
        var ends = new List<MissionModelObject?>();
        var runner = Start();
        BattleEvents.BattleEnd.Subscribe(ends.Add);
        CheckTheStart();
        BuildOnTheMarkedRuin();

        WaitUntil(() => SquadsOf(Player.Player2).Count > 0, "the first wave");
        // The delay of 6 seconds and one interval of 4 put the first wave at about 10 seconds.
        Assert.InRange(Elapsed, 9.5, 10.5);
        // This reaches about 19.5 seconds, past the second wave near 14 and the time near 18 when
        // a third would be due. The count of 5 thus shows that a limited wave stops once its sizes
        // are used up.
        WaitSeconds(9.5f);
        Picture("waves");
        Assert.Equal(2 + 3, SquadsOf(Player.Player2).Count);

        WaitUntil(() => runner.IsVictory != null, "the clock to run out");
        Assert.True(runner.IsVictory);
        Assert.InRange(Elapsed, 28, 31);
        // The 600 initial points fall by about one a second, which leaves some 570 after half a
        // minute. That passes the crown marks 0 and 550 but not 590, hence two crowns.
        Assert.InRange(Human.points.Value, 565, 572);
        Assert.Equal(2, Human.crowns.Value);
        // A second, contrary result must not raise BattleEnd again, which the single entry in ends
        // proves.
        runner.FinalizeBattle(false);
        Assert.Same(Battle.levelParameters.battleMissionModel.mission, Assert.Single(ends));
    }

    private static Runner Start()
    {
        ReachWorld();
        var battle = DataFile.ReadText("skirmish.json", Record, new DataBinder().Bind<AuthoredBattle>);
        // The record is checked for breaches before it is registered, so a bad one fails here with
        // its faults listed and not later in the battle.
        Assert.Empty(AuthoredBattlesCheck.BreachesOf(SceneName, battle));
        BattleScenes.Register(SceneName, battle, (scene, _) => scene.Add("Banner"));

        var runner = new Runner();
        SceneLoader.LoadBattleScene(null, new(battle.CreateMission(SceneName), battle.BuildConfig(), runner));
        WaitForBattle();
        return runner;
    }

    private static void CheckTheStart()
    {
        var (tower, enemy) = (BuildingAt(-19, -1), BuildingAt(19, 0).concreteModel);
        Assert.Equal(4, Field.Buildings.Count);
        Assert.Equal(12, tower.warriorsAmount.Value);
        Assert.Equal((5, 2), (enemy.GetUnitsAmount(WarriorType.Archer), enemy.GetUnitsAmount(WarriorType.Cavalry)));
        Assert.Equal(
            (int)DataManager.GetBuildingLevel(BuildType.Tower, 4)!.GetParam(ParamType.Health)!.valueFloat,
            Human.armyConfig.GetBuildingTTX(BuildType.Tower).health
        );
        // The range leaves room for a little food to come in before the check.
        Assert.InRange(Human.food.Value, 77, 78);
        Assert.Equal(2, Human.armyConfig.numArrows);
        // Level 0 in the record takes the stable off the list of what can be built.
        Assert.DoesNotContain(BuildType.Stable, Human.armyConfig.constructibleBuildTypes);
        Assert.NotNull(Scenes.Find("Banner"));
        Assert.Same(Battle.Object, MarkerRegistry.GetMarker("BattleManager")?.SceneObject);

        // The house is flagged as the goal in the record and the tower is not, so the arrow must
        // appear on the one and be missing from the other.
        WaitUntil(() => BuildingAt(-12, -6).GetInChildren<GoalIndicatorController>() != null, "the goal's arrow", 3);
        Assert.Null(tower.GetInChildren<GoalIndicatorController>());
        Assert.Contains(Scenes.FindAll<Label>(), label => label.Text == Texts.Get("Battle.Goal.SurviveForTime"));
        Picture("start");
    }

    private static void BuildOnTheMarkedRuin()
    {
        var yard = BuildingAt(-17, 6);
        ClickAt(ScreenOf(yard));
        Click("UIMenuConstruction/Barracks/Panel");
        WaitUntil(() => yard.buildingType == BuildType.Barracks, "the construction");
        // The marker was given to a ruin and must still lead to the same object after it has
        // become a barracks.
        Assert.Equal("Yard", yard.markedObject?.UniqueName);
        Assert.Same(yard.Object, MarkerRegistry.GetMarker("Yard")?.SceneObject);
    }

    private sealed class Runner : DefaultBattleRunner
    {
        public bool? IsVictory { get; private set; }

        public override void FinalizeBattle(bool isVictory)
        {
            // The result is kept when TryEndBattle accepts the call, so IsVictory stays null while
            // the battle runs, and the journey can wait on that.
            if (TryEndBattle())
                IsVictory = isVictory;
        }
    }
}
