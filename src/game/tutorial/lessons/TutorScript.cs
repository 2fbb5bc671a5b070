namespace Hexhold.Tutoring;

/// <summary>
/// The lessons, from the raid to the first conquest. Each follows the one before. They end on the state of the game
/// wherever they can, so after a restart those that are done already pass by at once.
/// </summary>
public sealed partial class TutorScript
{
    /// <summary>The markers that scenes set for the lessons.</summary>
    public const string HudMarker = "HUD",
        HexHighlightMarker = "Tutorial.HexHighlight",
        RecipeListMarker = "PopupCraft.PanelRecipes.List",
        TownCameraMarker = "Town.Camera";

    private const string LastStepId = "690";

    private readonly List<TutorStep> _steps = [];

    /// <summary>Stands for the step with which the tutorial ends.</summary>
    public static TutorStep LastStep { get; } = TutorStep.Define(LastStepId, _ => { });

    /// <summary>The loading screen is up, or the view is changing between map and town.</summary>
    internal static bool IsBetweenScenes =>
        SceneLoader.IsActiveSplachScreen()
        || TutorHelper.FindMarked(HudMarker)?.Get<HUDCanvas>() is { IsSwitching: true };

    private static TutorGameAgent Agent => Tutor.instance!.Require<TutorGameAgent>();

    private static bool IsTownLoaded => TutorHelper.FindMarked(nameof(TownSceneContext)) is not null;

    /// <summary>Gives the engine its steps and all that they rely on.</summary>
    internal static Tutor Furnish(Tutor tutor)
    {
        var script = new TutorScript();
        script.TeachTheRaid();
        script.TeachWood();
        script.TeachTheTown();
        script.TeachForgeAndArmy();
        script.TeachConquest();
        script.TeachHarvest();

        tutor.AllSteps = script._steps;
        tutor.Object.Add<TutorGameAgent>().HexHighlight_Select(HexHighlightMarker);
        tutor.Object.Add<TutorSceneLoader>().sceneLoadingParams =
        [
            new()
            {
                ActiveStep = script.Find("100"),
                SceneType = TutorSceneLoader.SceneType.TutorialBattle,
                CustomBattleScene = RaidScene,
                BattleConfig = BuildRaidConfig,
            },
            new() { ActiveStep = script.Find("310"), SceneType = TutorSceneLoader.SceneType.Town },
        ];
        TutorAdviser.AddTo(tutor.Rect);

        var analytics = tutor.Object.Add<TutorAnalytics>();
        tutor.BeforeStepStart = analytics.TutorStepStartEvent;
        tutor.AfterStepCompleted = analytics.TutorStepCompleteEvent;
        tutor.OnTutorEnable = HoldUntilResumed;
        tutor.OnTutorDisable = LetGo;
        return tutor;
    }

    /// <summary>The ring that shows which hex a lesson means, for the world's scene.</summary>
    internal static SceneObject BuildHexHighlight()
    {
        var root = new SceneObject("Tutorial");
        var ring = root.AddHexMark("Hex Highlight", Theme.Gold, 5).Hidden().Object;
        ring.Add<HexSelectAnimation>();
        root.Add(new TutorMarkedObject { UniqueName = HexHighlightMarker, ActualObject = ring });
        return root;
    }

    internal static void ShutGates()
    {
        Agent.AllowTargetingForAllBuildings();
        Agent.ForbidTargetingForAllBuildings();
        SetGates(isOpen: false);
    }

    /// <summary>After an error the realm is played on freely, and the remaining lessons would soon no longer fit it.</summary>
    private static void LetGo()
    {
        OpenGates();
        if (WorldStatic.instance is not null && !Tutor.IsTutorialCompleted())
            Tutor.MarkTutorialAsCompleted();
    }

    /// <summary>Also undoes the switches that lie in the scenes, which no longer ask the tutorial once it has stopped.</summary>
    private static void OpenGates()
    {
        Agent.AllowTargetingForAllBuildings();
        SetGates(isOpen: true);
        Agent.EnableProducingOfUnitsAndResources(true);
        Agent.EnableGameEventListener(false);
        TutorProjectorAgent.DestroySharedProjectorView();
        if (TutorGameAgent.GetBattleManager() is { isInitialized: true })
            Agent.EnableEnemyBuildingsAI(true);
    }

    private static void SetGates(bool isOpen)
    {
        Agent.AllowBuildingMenu(isOpen);
        Agent.EnableReactiveInput(isOpen);
        Agent.EnableRaycastFilterForReactiveInput(!isOpen);
        Agent.LockPlayerPointsInBattle(!isOpen);
        Agent.EnableUserInputOnMap(isOpen);
        Agent.AllowCraftWithFakeResources(false);
        if (TutorHelper.FindMarked(HexHighlightMarker) is not null)
            Agent.HexHighlight_Hide();
        if (IsTownLoaded)
            Agent.EnableUserInputInTown(isOpen);
    }

    /// <summary>After a restart the world shows a moment before the next lesson starts, and must not be played meanwhile.</summary>
    private static void HoldUntilResumed()
    {
        ShutGates();
        if (!Tutor.instance!.IsTutorialNotStarted())
            Tutor.instance.screenMaskController.TransitMaskState(
                ScreenMaskStates.Enabled,
                0,
                0,
                filterRaycastsOnly: true
            );
    }

    private static void MarkAsCompleted(Lesson lesson, IEnumerable<TutorStep> steps) =>
        lesson.Root.Add(new TutorStepActions { stepList = [.. steps] }).MarkStepListAsCompleted();

    private TutorStep Find(string id) => _steps.Find(step => step.StepId == id)!;

    /// <summary>Adds a step that follows the one added last, or the one named.</summary>
    private void Add(string id, Action<Lesson> teach, string? after = null)
    {
        var previous = after is null ? _steps.LastOrDefault() : Find(after);
        _steps.Add(
            TutorStep.Define(
                id,
                step =>
                {
                    step.Options.CompletedSteps = [previous];
                    teach(new Lesson(step));
                }
            )
        );
    }
}
