/*
 * Wins mission 0, breaks off at the loot, and checks in later launches that the reward was kept
 * once, that a replay pays just its card and that defeats pay nothing. The launches build on one
 * another's saved progress, so their order matters: CrashAtTheLoot stores the purse through
 * Remember and ReplayAndLose reads it back through Recall. SpendCharges then stages wins for
 * missions 1 to 3 and follows the mercenaries through two missions, and SignInAtTheBoard ends on
 * the rating popup. LoseAndLookAtTheFigures is the shared way through a defeat.
 */
using static Hexhold.Journeys.BattleSteps;
using static Hexhold.Journeys.CampaignSteps;
using static Hexhold.Journeys.MissionSteps;

namespace Hexhold.Journeys;

/// <summary>An impatient player crashes, replays, loses and spends charges, and nothing is paid or lent twice.</summary>
public sealed class CampaignReplayJourney : Journey
{
    /// <summary>
    /// Must stay above the 300 points of the replay, which is there to show that a worse win leaves
    /// the record alone.
    /// </summary>
    private const int BestScore = 560;

    public override string Name => "campaign-replay";

    protected override Action[] Launches => [CrashAtTheLoot, ReplayAndLose, SpendCharges, SignInAtTheBoard];

    /// <summary>
    /// Read anew at each use, so a stored copy keeps the old sums and can be compared by value with
    /// the present ones.
    /// </summary>
    private static (int Coins, int Crystals) Purse => (GameManager.User.money, GameManager.User.crystals);

    private static int Mercenaries => GameManager.User.GetAbilityAmount(ItemIds.Mercenaries);

    private static void CrashAtTheLoot()
    {
        MapSteps.StartOnMap();
        // OpenCampaign waits for the map right after Start and has no step for a cut-scene, so the
        // opening is marked beforehand.
        Prefs.SetInt(CutScene.MakeCutScenePrefVariable(CampaignCutScenes.Opening), 1);
        var before = Purse;
        OpenCampaign();
        FightAt(0);
        Begin();
        Decide(isVictory: true, BestScore);
        Click("FXWindow/Skip");
        // The purse is checked while the loot screen is still up: the reward is in it before the
        // player continues, so a crash here must not lose it.
        WaitFor<PopupBattleEndLoot>(seconds: 0.5f);
        Assert.True(Purse.Coins > before.Coins && Purse.Crystals > before.Crystals);
        Remember("purse", new[] { Purse.Coins, Purse.Crystals });
        Crash();
    }

    private static void ReplayAndLose()
    {
        MapSteps.StartOnMap();
        var paid = Purse;
        // Equal sums rule out both a lost reward and a second payment after the crash.
        Assert.Equal(Recall<int[]>("purse"), new[] { paid.Coins, paid.Crystals });
        OpenCampaign();
        // The first win brings up a feature popup over the map, which must go before the tower can
        // be clicked.
        Click("PopupUnlockableFeature/Ok");

        FightAt(0);
        Decide(isVictory: true, score: 300);
        var card = Assert.Single(SkipToTheFigures());
        // The replay adds the coins of its one card and no crystals.
        Assert.Equal(paid with { Coins = paid.Coins + card.Amount }, Purse);
        // The bar shows this battle's 300 points, but the gain is 0 because 300 is below the best
        // of 560.
        Assert.Equal(("300", 0), (TextOf("PopupBattleEndInfo/Score/Bar"), GainOn("Score")));
        Assert.EndsWith($" {BestScore}", TextOf("PopupBattleEndInfo/Best"));
        Assert.Single(FindAll("PopupBattleEndInfo/Crown"));
        // The screen shows the replay's single crown, while the record keeps the 3 crowns and 560
        // points of the better win.
        Assert.Equal((3, BestScore), ((int)ProgressOf(0).Crowns.Value, (int)ProgressOf(0).Scores.Value));
        LeaveForTheMap();
        Assert.Equal([("GoldDrop", card.Amount)], CollectDrops());
        Assert.False(PopupManager.IsAnyPopupOpen());

        paid = Purse;
        FightAt(0);
        LoseAndLookAtTheFigures();
        // The lost battle is kept so that WaitForMission can tell the new one from it, and the
        // counter is attached before the click that causes the load.
        var (lost, loads) = (Battle, 0);
        Scenes.Loaded += (_, _) => loads++;
        Click("PopupBattleEndInfo/Continue");
        Click("PopupBattleEndRating/Replay");
        WaitForMission(lost);
        // Two more seconds give a second scene load time to show up in the count.
        WaitSeconds(2);
        Assert.Equal(1, loads);
        Assert.InRange(Elapsed, 1, 4);

        LoseAndLookAtTheFigures();
        LeaveForTheMap();
        Assert.Null(Tower(0).initialAnimations);
        Assert.Empty(CollectDrops());
        Assert.True(Tower(0).isVictory);
        // Two defeats in a row have left the purse as it was before them.
        Assert.Equal(paid, Purse);
    }

    /// <summary>
    /// Decide leaves the score at its default of 500, yet a defeat must show no gain, even in
    /// mission 4, which has no earlier win to compare with.
    /// </summary>
    private static void LoseAndLookAtTheFigures()
    {
        Decide(isVictory: false);
        Find("FXWindow/Defeat");
        Assert.Empty(SkipToTheFigures(isVideoOffered: true));
        Assert.Equal((0, 0), (GainOn("Experience"), GainOn("Score")));
        Assert.Empty(FindAll("PopupBattleEndInfo/Crown"));
    }

    /// <summary>Inviting friends takes a sign-in, which is the player's to choose and leaves him where he is.</summary>
    private static void SignInAtTheBoard()
    {
        MapSteps.StartOnMap();
        Run(0);
        LoseAndLookAtTheFigures();
        Click("PopupBattleEndInfo/Continue");
        Click("PopupBattleEndRating/Friends");
        // The check at the head of the loop covers two moments: before the first answer, and after
        // Decline, which must not link the account. Accept is checked after the loop.
        foreach (var answer in (string[])["Decline", "Accept"])
        {
            Assert.False(CoreManager.Instance.LoginStorage.IsFacebookLinked);
            Click("PopupBattleEndRating/Invite");
            Click($"PopupAcceptable/{answer}");
            WaitUntil(() => !PopupManager.IsPopupOpen<PopupAcceptable>(), "the question to close");
        }
        Click("PopupMessage/Ok");
        Assert.True(CoreManager.Instance.LoginStorage.IsFacebookLinked);
        Click("PopupBattleEndRating/Map");
        WaitForCampaignMap();
    }

    private static void SpendCharges()
    {
        MapSteps.StartOnMap();
        // Empties the bag of mercenaries first, so the 2 paid next are the whole stock and the
        // counts below are exact.
        GameManager.User.TakeBagItem(ItemIds.Mercenaries, Mercenaries);
        MissionRewards.Pay(DataManager.CreateItem(ItemIds.Mercenaries, 2)!);
        MissionRewards.Pay(DataManager.CreateItem(ItemIds.Arrows, 1)!);
        var hero = User.CurrentHero!.hero;
        var sword = DataManager.CreateItem(DataManager.GetListItemBaseObjectBySlotType(SlotType.RightHand)[0]);
        // The lowest parameters give the sword fixed values. The attack is measured after
        // equipping and levelling up, and the mission's hero must show the same figure at level 2.
        sword.data.listParams = sword.baseObj.GetListMinParams();
        hero.EquipItem(sword);
        hero.AddExp(hero.expNeededToLvlUp);
        var attack = (int)HeroPreset.CreateFromSquad(User.CurrentHero, default).GetHeroParamValue(ParamType.Attack);
        // Kept for the last check: the campaign's battles must not cost the hero swordsmen.
        var army = User.CurrentHero.GetUnit(WarriorType.Swordsman).amount;
        StageVictories(1, 2, 3);
        OpenCampaign();

        FightAt(4);
        Begin();
        // The same object is read again after the drag, where one used charge takes it from 2 to
        // 1.
        var hired = Human.armyConfig;
        Assert.Equal((2, 0), (hired.numMercenaries, hired.numArrows));
        Assert.Equal((2, attack), (hired.heroTTX!.level, hired.heroTTX.attackDamage));
        Assert.All(hired.heroTTX.PocketSquads, pocket => Assert.Equal(0, pocket.UseCount));
        var button = Scenes
            .FindAll<AbilityUIViewController>()
            .Single(slot => slot.abilityType == AbilityType.Mercenaries);
        WaitUntil(() => button.IsReady, "the mercenaries", 60);
        Drag(PlaceOf("Abilities/Mercenaries/Button"), ScreenOf(new Vector2(-14, 0)));
        Assert.Equal(1, hired.numMercenaries);

        var interrupted = Battle;
        Click("ResponsiveUICanvas/Pause");
        Click("PopupOptionsBattle/Restart");
        WaitForMission(interrupted);
        // Restarting counts as a defeat of mission 4, and the new battle starts with 1 mercenary,
        // so the used charge is not handed back.
        Assert.True(BattleResultService.lastBattleResult is { missionIndex: 4, isBattleWin: false });
        Assert.Equal(1, Human.armyConfig.numMercenaries);
        LoseAndLookAtTheFigures();
        LeaveForTheMap();

        FightAt(5);
        Begin();
        Assert.Equal(1, Human.armyConfig.numMercenaries);
        LoseTheCastleAndTakeItBack();
        GiveUp();
        // The unused charge is back in the bag once, after a restart, a defeat and a retreat.
        Assert.Equal(1, Mercenaries);
        Assert.Equal(army, User.CurrentHero!.GetUnit(WarriorType.Swordsman).amount);
    }

    /// <summary>
    /// Gives the castle to the neutral side, clears its squads and captures it again. The score
    /// must not move, and after a second the battle must still be undecided.
    /// </summary>
    private static void LoseTheCastleAndTakeItBack()
    {
        var (castle, score) = (BuildingAt(1, 0), Human.points.Value);
        castle.SetOwner(Battle.playerControllersRepository.GetPlayerController(Player.Neutral));
        foreach (var warriors in castle.concreteModel.PopSquads().ToList())
            warriors.Suicide();
        Assert.True(castle.TryCaptureBy(Battle.playerControllersRepository.GetPlayerController(Player.Player1)));
        Assert.Equal(score, Human.points.Value);
        WaitSeconds(1);
        Assert.False(IsDecided);
    }
}
