using static Hexhold.Journeys.BattleSteps;
using static Hexhold.Workbench.Hands;

namespace Hexhold.Journeys;

/// <summary>What a player does in a mission of the campaign and on the screens after it.</summary>
public static class MissionSteps
{
    public static UnlockableFeaturesManager Features => CoreManager.Instance.UnlockableFeaturesManager;

    public static CampaignMission Mission(int index) => DataManager.campaign.Find(CampaignTable.CampaignIndex, index)!;

    public static MissionModel ProgressOf(int index) => CoreManager.Instance.UserData.CurrentCampaign[index];

    /// <summary>A shortcut past the map and the cut-scene: starts the mission's battle from wherever the game is.</summary>
    public static void Run(int index)
    {
        var previous = Battle;
        CampaignBattleRunner.Run(null, CampaignTable.CampaignIndex, index, Mission(index).Number, null, null);
        WaitForMission(previous);
    }

    /// <summary>Waits for the battle, which its dialog may be covering.</summary>
    public static void WaitForMission(BattleManager? previous = null) =>
        WaitUntil(
            () => Battle is { isInitialized: true } && Battle != previous && !SceneLoader.IsActiveSplachScreen(),
            "the mission to start"
        );

    /// <summary>Gets through the dialog on the screen with slow double clicks, and gives what was said.</summary>
    public static List<string> ReadDialog(Action<int>? atSpeech = null)
    {
        List<string> speeches = [];
        var player = WaitFor<DialogPlayer>();
        while (player.IsAlive())
        {
            var panel = WaitFor<DialogPanel>();
            WaitUntil(() => !panel.isOpening, "the speech to open");
            speeches.Add(TextOf("Speech/Text"));
            atSpeech?.Invoke(speeches.Count - 1);
            var mask = PlaceOf("Dialog/Mask");
            ClickAt(mask);
            WaitSeconds(0.33f);
            Press(mask);
            Release();
            WaitUntil(() => !panel.IsAlive() || !panel.IsActiveAndEnabled, "the speech to close");
            WaitFrames();
        }
        return speeches;
    }

    /// <summary>Gets past the dialog and the goal, if this is the mission's first battle.</summary>
    public static void Begin()
    {
        if (Scenes.Find<DialogPlayer>() is null)
            return;
        ReadDialog();
        Click("PopupForces/Fight");
        WaitUntil(() => Time.Scale > 0, "the battle to go on");
    }

    /// <summary>Plays the battle, with an eye on the castle if the goal is about one.</summary>
    public static void Fight(float seconds = 480) =>
        ArmyBot.Play(
            seconds,
            HexBattleGoals.IsAboutCastles(Scenes.Find<BattleGoal>()!.winCondition)
                ? Field.Buildings.Find(building => building.buildingType == BuildType.Castle)
                : null
        );

    /// <summary>A shortcut: the battle is decided now, with this score.</summary>
    public static void Decide(bool isVictory, int score = 500)
    {
        Human.points.Value = score;
        Battle.battleStatusController.SetWin(new BattleConditionEvent(Player.Player1, isVictory, false));
    }

    /// <summary>Starts a mission from its tower.</summary>
    public static void FightAt(int index)
    {
        CampaignSteps.ClickTower(index);
        Click("PopupBattleInfo/Fight");
        WaitForMission();
    }

    public static void GiveUp()
    {
        Retreat();
        WaitUntil(() => IsWorldReady, "the world map");
        MapSteps.WaitForMap();
    }

    /// <summary>Skips the banner, the cards and the count, and gives the cards that were open.</summary>
    public static List<(string Name, int Amount)> SkipToTheFigures(bool isVideoOffered = true)
    {
        Click("FXWindow/Skip");
        DoubleClick(PlaceOf("PopupBattleEndLoot/Skip"));
        var cards = OpenCards();
        Assert.Equal(isVideoOffered, IsShown("PopupBattleEndLoot/Watch"));
        Click("PopupBattleEndLoot/Continue");
        DoubleClick(PlaceOf("PopupBattleEndInfo/Skip"));
        Assert.True(IsShown("PopupBattleEndInfo/Continue"));
        return cards;
    }

    /// <summary>The gain that the figures show for "Experience" or "Score".</summary>
    public static int GainOn(string panel) =>
        int.Parse(TextOf($"PopupBattleEndInfo/{panel}/Gain").Split('+')[1].Split('<')[0]);

    public static void LeaveForTheMap()
    {
        DoubleClick(PlaceOf("PopupBattleEndInfo/Continue") - new Vector2(100, 0));
        Click("PopupBattleEndRating/Map");
        CampaignSteps.WaitForCampaignMap();
    }

    /// <summary>The cards of the loot screen that lie face up.</summary>
    public static List<(string Name, int Amount)> OpenCards() =>
        [
            .. FindAll("PopupBattleEndLoot/Card/Front/Name")
                .Zip(FindAll("PopupBattleEndLoot/Card/Front/Amount"))
                .Select(card => (card.First.Require<Label>().Text, AmountOn(card.Second.Require<Label>()))),
        ];

    private static int AmountOn(Label label) => label.Text == "" ? 1 : int.Parse(label.Text);
}
