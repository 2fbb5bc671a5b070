using static Hexhold.Journeys.MapSteps;
using static Hexhold.Workbench.Hands;

namespace Hexhold.Journeys;

/// <summary>Steps that the journeys of the tutorial share.</summary>
public static class TutorialSteps
{
    public static string? StepId => Tutor.activeStep?.StepId;

    /// <summary>Everything that the lessons spend or give, but for the wood that the sawmill adds.</summary>
    public static Dictionary<string, int> Purse =>
        new()
        {
            ["money"] = GameManager.User.money,
            ["crystals"] = GameManager.User.crystals,
            ["parts"] = InBag(ItemIds.BuildParts),
            ["charges"] = AbilityStock.All.Sum(stock => InBag(stock.BoughtItem)),
            ["stone"] = InStore(ItemIds.Stone),
            ["iron"] = InStore(ItemIds.Iron),
            ["swordsmen"] = WorldStatic.GetUnitsInForts()[0] + User.CurrentHero!.GetUnit(WarriorType.Swordsman).amount,
        };

    /// <summary>Starts a new game, or goes on with one, without the introduction.</summary>
    public static void StartLessons()
    {
        Prefs.SetInt(CutScene.MakeCutScenePrefVariable(Introduction.SceneName), 1);
        StartGame(withTutorial: true);
    }

    /// <summary>Before a start: the game is a new one again.</summary>
    public static void EmptyDataFolder() => Array.ForEach(Directory.GetFiles(Application.DataDirectory), File.Delete);

    /// <summary>Follows the lessons until a step shows its cue.</summary>
    public static void LearnUntil(string stepId)
    {
        new Pupil().Learn(() => StepId == stepId && TutorCue.Current is not null);
        Assert.Equal(stepId, StepId);
    }

    /// <summary>Nothing is dimmed, paused or blocked any more.</summary>
    public static void AssertFreeToPlay()
    {
        WaitForMap();
        WaitSeconds(0.5f);
        Assert.Null(Tutor.instance);
        Assert.True(Tutor.IsTutorialCompleted());
        Assert.Equal((1f, false), (Time.Scale, AASettings.globalPause));
        Assert.Empty(TutorMaskCutout.All);
        Assert.False(IsShown("Hex Highlight"));

        ConquestSteps.LookAt(Meadow);
        SelectHex(Meadow);
        Assert.Same(HexAt(Meadow), World.HexSelected);
        ClickHex(Meadow);
        var spot = ScreenPointOf(Meadow);
        Drag(spot, spot + new Vector2(150, 0));
        WaitForCamera();
        Assert.InRange(ScreenPointOf(Meadow).X - spot.X, 100, 200);
        Dismiss(HeroSteps.OpenForge());
    }

    /// <summary>What the lessons build is there, once.</summary>
    public static void AssertLessonsLearnt()
    {
        Assert.Equal(BuildType.Sawmill, HexAt(Forest).buildType);
        Assert.Equal(2, WorldStatic.GetTownBuild(BuildType.Barracks)!.level);
        Assert.Equal(HeroSteps.IronSword, HeroSteps.CurrentHero.GetItemBySlot(SlotType.RightHand)?.baseID);
        Assert.Equal(1, GameManager.User.GetCraftedItemCount(HeroSteps.IronSword));
        Assert.False(new TutorCondition_CanAddSquadsToHero().IsTrue());
    }

    private static int InBag(int itemID) => GameManager.User.GetBagItem(itemID)?.amount ?? 0;
}
