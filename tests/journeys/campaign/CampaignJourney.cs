/*
 * Plays the first mission from an old save: given up at the first attempt, won at the second, and
 * followed by a short visit to the next mission. Money, experience and the army offered by an
 * ordinary battle are recorded at the start and compared at the end, so whatever the campaign
 * changes beyond the displayed rewards shows up as a difference. The score is read at the moment
 * of victory and passed on to the result screens and the map, which must all show that same
 * number. BeginAndGiveUp has to come first, since it sees the opening and the dialog that do not
 * return.
 */
using static Hexhold.Journeys.BattleSteps;
using static Hexhold.Journeys.CampaignSteps;
using static Hexhold.Journeys.MissionSteps;

namespace Hexhold.Journeys;

/// <summary>The first mission, from the world and back: given up once, then won, with every screen watched to its end.</summary>
public sealed class CampaignJourney : Journey
{
    public override string Name => "campaign";

    protected override Action[] Launches => [PlayTheFirstMission];

    private static void PlayTheFirstMission()
    {
        OldSave.Start();
        var offeredAtHome = OfferOfAHexBattle();
        // Taken before the first attempt, so the sums at the end also prove that the two missions
        // given up paid nothing.
        var (coins, experience) = (GameManager.User.money, TotalExperience());
        BeginAndGiveUp();

        OpenCampaign();
        FightAt(0);
        // The dialog was read during the first attempt and must not come up again.
        Assert.Null(Scenes.Find<DialogPlayer>());
        Click("Mission/Goal");
        Assert.Equal(Texts.Get("Battle.Goal.KillAll"), TextOf("PopupForces/Goal"));
        Click("PopupForces/Fight");
        WaitUntil(() => Time.Scale > 0, "the battle to go on");
        Fight();
        Find("FXWindow/Victory");
        // Read before leaving the battle, as the yardstick for the figures, the leaderboard and
        // the drops on the map.
        var score = Human.points.Value;
        var (coinsShown, experienceShown) = (WatchTheLoot(), WatchTheFigures(score));
        CelebrateOnTheMap(score);

        FightAt(1);
        KeepClicking(PlaceOf("Dialog/Mask"), () => Scenes.Find<DialogPlayer>() is null, "the end of the dialog");
        Click("PopupForces/Fight");
        WaitUntil(() => Time.Scale > 0, "the battle to go on");
        // The first mission offered barracks alone; its victory has added the archery range, which
        // is then really built on a ruin.
        Assert.Equal([BuildType.Barracks, BuildType.Archery], Human.armyConfig.constructibleBuildTypes);
        var ruin = BuildingAt(-19, -6);
        ClickAt(ScreenOf(ruin));
        Click("UIMenuConstruction/Archery/Panel");
        WaitUntil(() => ruin.buildingType == BuildType.Archery, "the archery range");
        GiveUp();

        Assert.Equal(coins + coinsShown, GameManager.User.money);
        Assert.Equal(experience + experienceShown, TotalExperience());
        // The narrow choice of buildings in the missions must not stay behind in ordinary battles.
        Assert.Equal(offeredAtHome, OfferOfAHexBattle());
    }

    /// <summary>What the realm's own battles let the player use.</summary>
    private static string OfferOfAHexBattle()
    {
        StartBattleNearHome();
        var army = Human.armyConfig;
        Assert.NotNull(army.heroTTX);
        Assert.Contains(BuildType.Tower, army.constructibleBuildTypes);
        var offer = string.Join(' ', army.constructibleBuildTypes) + string.Join(' ', army.GetListActiveAbilities());
        ReachWorld();
        return offer;
    }

    private static void BeginAndGiveUp()
    {
        OpenCampaign();
        ClickTower(0);
        Click("PopupBattleInfo/Fight");
        WaitUntil(() => Scenes.ActiveName == CampaignCutScenes.Opening, "the opening");
        for (var page = 1; page <= 3; page++)
        {
            PlaceOf("Story/Pages");
            // The caption is compared before the double click that leaves the page, so pages 1 to
            // 3 must come in order with none skipped.
            Assert.Equal(Texts.Get($"CampaignOpening.Page{page}"), TextOf("Story/Caption"));
            DoubleClick(PlaceOf("Story/Pages"));
        }

        WaitForMission();
        var starts = 0;
        // Subscribed while the dialog is still to be read, so a start that comes too early is
        // counted as well; the total must be 1 three seconds into the fight.
        BattleEvents.OnBattleStart.Subscribe(() => starts++);
        Assert.Equal(Enumerable.Range(0, 4).Select(i => Texts.Get($"MissionDialog.0.0.{i}")), ReadDialog());
        PlaceOf("PopupForces/Fight");
        // The popup is still open, and the battle's clock may hardly have moved.
        Assert.InRange(Elapsed, 0, 0.1);
        var (barracks, stamina) = (
            BuildingsOf(Player.Player1).First(site => site.warriorsAmount.Value > 0),
            Human.stamina.Value
        );
        // Clicks and drags on the field behind the open popup must do nothing: no stamina is spent
        // and no radial menu opens.
        ClickAt(ScreenOf(barracks));
        Drag(ScreenOf(barracks), ScreenOf(barracks) + new Vector2(0, 200));
        Assert.Equal((stamina, 0), (Human.stamina.Value, Scenes.FindAll<RadialMenu>().Length));
        Click("PopupForces/Fight");
        WaitSeconds(3);
        Assert.Equal(1, starts);

        Assert.Equal([BuildType.Barracks], Human.armyConfig.constructibleBuildTypes);
        Assert.All(Scenes.FindAll<AbilityUIViewController>(), button => Assert.True(button.isOff));
        Assert.False(IsShown("CampaignCounters/Gold"));
        Picture("first-mission");
        // A locked ability still answers a click, with a hint that tells why it cannot be used.
        ClickAt(PlaceOf("Abilities/Arrows"));
        Assert.Equal(Texts.Get("Battle.Hint.LockedInCampaign"), WaitFor<UIHint>().GetInChildren<Label>()!.Text);
        GiveUp();
    }

    /// <summary>Gives the coins that the cards show.</summary>
    private static int WatchTheLoot()
    {
        Find("PopupBattleEndLoot/Continue");
        Assert.Equal(3, OpenCards().Count);
        Click("PopupBattleEndLoot/Card/Turning");
        MapSteps.Dismiss(WaitFor<PopupInfoMaterial>());
        Click("PopupBattleEndLoot/Watch");
        WaitUntil(() => OpenCards().Count == 4, "the bonus");
        Assert.False(IsShown("PopupBattleEndLoot/Watch"));
        // Summed after the bonus card has been turned, so coins on the fourth card count too.
        // Cards are matched by the money item's name, and without such a card the sum is 0.
        var coins = OpenCards()
            .Where(card => card.Name == DataManager.GetItemBase(ItemIds.Money)!.name)
            .Sum(card => card.Amount);
        Picture("loot");
        Click("PopupBattleEndLoot/Continue");
        return coins;
    }

    /// <summary>Gives the experience that the screen shows.</summary>
    private static int WatchTheFigures(int score)
    {
        Find("PopupBattleEndInfo/Continue");
        Assert.Equal((int)ProgressOf(0).Crowns.Value, FindAll("PopupBattleEndInfo/Crown").Count());
        // The score stands on this screen twice, as the bar's text and as a gain, and both must
        // match the battle's own.
        Assert.Equal(($"{score}", score), (TextOf("PopupBattleEndInfo/Score/Bar"), GainOn("Score")));
        var experience = GainOn("Experience");
        Assert.True(experience > 0);
        Click("PopupBattleEndInfo/Continue");

        var board = WaitFor<PopupBattleEndRating>();
        // The rows may come later than the board itself, so the wait goes on until some label
        // shows the score.
        WaitUntil(() => board.GetAllInChildren<Label>().Any(label => label.Text == $"{score}"), "the player's row");
        Shoot("board");
        Click("PopupBattleEndRating/Map");
        return experience;
    }

    private static void CelebrateOnTheMap(int score)
    {
        // The newly unlocked building is announced first, and its popup has to be closed before
        // the drops are collected.
        WaitFor<PopupUnlockableFeature>();
        Assert.Equal(Texts.Get("UnlockableFeature.Building_Archery.Name"), TextOf("PopupUnlockableFeature/Name"));
        Click("PopupUnlockableFeature/Ok");
        Assert.Contains(("ScoreDrop", score), CollectDrops());
        Assert.True(Tower(0).isVictory);
        Assert.False(Tower(1).isLocked);
        Picture("map");
    }

    private static void Shoot(string name)
    {
        WaitSeconds(1);
        Picture(name);
    }

    /// <summary>
    /// Adds what the finished levels required to the points within the current one, so that a level
    /// gained in between does not spoil the difference. At level 3 with 50 points it is the
    /// requirements of levels 1 and 2 plus 50; at level 1 the range is empty and the points stand
    /// alone.
    /// </summary>
    private static int TotalExperience()
    {
        var hero = User.CurrentHero!.hero;
        return hero.expValue
            + Enumerable.Range(1, hero.level - 1).Sum(level => hero.heroBase.RequireLevel(level).experience);
    }
}
