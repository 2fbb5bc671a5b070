/*
 * Exercises three pieces of the battle code that share one journey. The rating army is built and
 * checked before any battle starts, because it needs no field. The other two run in a single
 * battle with empty sites and the computer's AI switched off, so that what the building bar and
 * the AutoSelector do can be told apart from ordinary play.
 */
using static Hexhold.Journeys.BattleSteps;

namespace Hexhold.Journeys;

/// <summary>What only other kinds of battle use still works: the building bar, the mindless player, rating armies.</summary>
internal sealed class BattleFixturesJourney : Journey
{
    public override string Name => "battle-fixtures";

    protected override Action[] Launches => [Play];

    private static void Play()
    {
        ReachWorld();
        MusterForARatingFight();
        StartBattle(new BattlePlan { EmptySites = true });
        Battle.DisableAI(true);
        BuildFromTheBar();
        LetTheMindlessPlayerSend();
    }

    private static void MusterForARatingFight()
    {
        var fight = new RatingFightObject
        {
            startFood = 70,
            buildLevelsAI = [new(BuildType.Barracks, 1), new(BuildType.Archery, 2)],
            changeLevelForBuildings = [BuildType.Barracks, BuildType.Stable],
        };
        var settings = new RatingFightSettings
        {
            _ratingLeagues =
            [
                new RatingLeague
                {
                    leagueBase = new(),
                    midLevelsBuilding = 3,
                    heroPresets = DataManager.GetLeagueFromPoints(0).heroPresets,
                },
            ],
        };

        var army = RatingBattleConfigBuilder
            .BuildConfig(fight, settings, new ProfileModel())
            .GetArmyConfig(Player.Player2);

        BuildType[] types = [BuildType.Barracks, BuildType.Archery, BuildType.Stable];
        // Barracks is listed at level 1 and marked for change, so it takes the league's 3. Archery
        // is listed but not marked and keeps its 2. Stable is marked but not listed, so it stays
        // at 0.
        Assert.Equal([3, 2, 0], types.Select(type => army.GetBuildingTTX(type).level));
        Assert.Equal((70, 3), (army.foodStartAmount, army.GetUnitTTX(WarriorType.Swordsman).level));
    }

    private static void BuildFromTheBar()
    {
        var bar = BuildingFactoryUIController.Template.Instantiate(Scenes.Find(WinByPointsCondition.CanvasName));
        bar.Init(Battle.battleGraphicsRepository, Human);
        // Food is set to zero first, so that the same button can be seen to refuse a click and
        // later, with 500, to accept one.
        Human.food.Value = 0;
        bar.InitBuildingsButtons();
        Assert.True(BuildingAt(-18, -7).TryGetFactory(out var factory));
        bar.ShowFor(factory);

        var barracks = bar.GetInChildren<BuildingButton>()!;
        WaitSeconds(1.1f);
        Click(barracks);
        Assert.False(factory.isAlreadyBuilding);
        Assert.True(barracks.GetInChildren<FadeDecorator>()!.Get<Image>()!.Color.A < 1f);

        Human.food.Value = 500;
        Click(barracks);
        Assert.True(factory.isAlreadyBuilding);
        // The construction must also have been paid for.
        Assert.True(Human.food.Value < 500);
    }

    private static void LetTheMindlessPlayerSend()
    {
        var computer = Battle.playerControllersRepository.GetPlayerController(Player.Player2);
        // The computer's building gets warriors so that there is somebody to send.
        Reinforce(BuildingAt(19, 0), 3);
        computer
            .Object.Add<AutoSelector>()
            .Init(
                computer,
                Field,
                computer.selector!.abilityFactoryMaker,
                Battle.poolRepository,
                Battle.battleGraphicsRepository,
                Battle.battleEventsObserver
            );

        // The selector is expected to choose the first building on the field that is not the
        // computer's own, and to do so within two seconds.
        var target = Field.Buildings.Find(building => building.controller != computer);
        WaitUntil(
            () => SquadsOf(Player.Player2).Exists(squad => squad.destinationBuildingProxy == target),
            "a sending",
            2
        );
    }
}
