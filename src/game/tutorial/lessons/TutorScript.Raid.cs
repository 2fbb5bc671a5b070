/*
 * Sets up the scripted battle and its lessons, from the introduction to the storming of the
 * castle. RegisterScenes and BuildRaidConfig turn the battle's data into a scene and a playable
 * setup, and TeachTheRaid strings the steps together from helpers that add cues and endings to a
 * Lesson. The steps lean on one another: Welcome stops production and creates the shared light,
 * step 127 uses that light, and StormTheCastle starts production again. Targets are found by
 * marker name, so the names in the data, the scene and the lessons must agree.
 */
using static Hexhold.Tutoring.TutorTarget;

namespace Hexhold.Tutoring;

// The first battle. The computer sleeps, so it cannot be lost, and nothing in it lasts: a restart plays it again.
public sealed partial class TutorScript
{
    private const string RaidScene = "TutorialRaid";
    private const string RaidFile = "data/tutorial/raid.json";
    private const string BattleStart = "Tutorial.BattleStart";

    /// <summary>The markers of the buildings, as the raid's file gives them, and of the places and figures beside them.</summary>
    private const string Home = "Raid.Home",
        Ruin = "Raid.Ruin",
        Mill = "Raid.Mill",
        Castle = "Raid.Castle",
        Camp = "Raid.Camp",
        Landing = "Raid.Landing",
        Approach = "Raid.Approach",
        RaidHero = "Raid.Hero";

    private const float AbilityCooldown = 2;
    private const float HeroLifetime = 300;
    private const float DropRadius = 4.5f;

    /// <summary>How long the player may keep still in the last assault before the hint comes back.</summary>
    private const float HintSeconds = 9;

    /// <summary>Whoever clicks his way through the introduction must not sweep the first speech and its button away too.</summary>
    private const float WelcomeSeconds = 2.5f;

    /// <summary>
    /// Two bare spots of ground for the hero lessons; RegisterScenes puts markers there, under the
    /// names that Ground is given.
    /// </summary>
    private static readonly Vector2 LandingPlace = new(-3, -7);
    private static readonly Vector2 ApproachPlace = new(8, -6.5f);

    /// <summary>
    /// Read on first use and kept, so the scene and the battle's setup come from the same object.
    /// </summary>
    private static AuthoredBattle Raid => field ??= DataFile.Read<AuthoredBattle>(RaidFile);

    public static void RegisterScenes() =>
        BattleScenes.Register(
            RaidScene,
            Raid,
            (scene, _) =>
            {
                scene.Add("Goal").Add(new BattleGoal { winCondition = WinCondition.SeizeCastleForTime });
                scene.Add(Landing).At(LandingPlace).Add(new TutorMarkedObject { UniqueName = Landing });
                scene.Add(Approach).At(ApproachPlace).Add(new TutorMarkedObject { UniqueName = Approach });
            }
        );

    private static BattleConfig BuildRaidConfig()
    {
        // Takes the base of the first default squad's hero, but at level 1. It needs at least one
        // default squad with a hero, as First throws on an empty list.
        var first = DataManager.DataSettings.userDefault.GetDefaultHeroSquads().First().heroData!;
        var config = Raid.BuildConfig(new HeroPreset { heroBase = DataManager.GetHeroBase(first.baseID), level = 1 });
        var army = config.GetArmyConfig(Player.Player1);
        army.abilitiesTTX.arrowsCooldown = army.heroTTX!.cooldown = AbilityCooldown;
        army.heroTTX.lifeTime = HeroLifetime;
        return config;
    }

    private static TutorTarget Building(string marker) => Spot(marker, 210, 190, lift: 0.7f);

    private static TutorTarget Ground(string marker) => Spot(marker, 220, 160);

    private static TutorTarget MenuItem(string menu, string item) => Marked($"{menu}.{item}") with { IsRound = true };

    /// <summary>
    /// The shape shared by the arrows and the hero lesson. The ability's name completes the three
    /// messages: for Arrows, AbilitySelected.Arrows rests the hint while the player aims,
    /// AbilityNotSent.Arrows brings it back, and AbilitySent.Arrows ends the step.
    /// </summary>
    private static void DropAbility(Lesson lesson, string speech, AbilityType ability, TutorTarget onto)
    {
        var button = Marked($"Raid.Ability.{ability}");
        lesson.Root.Add(
            new TutorAbilityAgent
            {
                SetupAbilityMarker = lesson.Root.Add(
                    new MarkedObject { UniqueName = button.Marker, Register = MarkedObject.RegTypes.Never }
                ),
                AbilityType = ability,
                TargetAreaMarker = onto.Source,
                AreaRadius = DropRadius,
                AreaAspectRatio = EllipseArea.AspectRatio,
            }
        );
        lesson
            .OnStart(() => Agent.EnableReactiveInput(true))
            .Drag(speech, button, onto)
            .Suspends($"Tutorial.AbilitySelected.{ability}", until: $"Tutorial.AbilityNotSent.{ability}")
            .EndsOn($"Tutorial.AbilitySent.{ability}");
    }

    /// <summary>
    /// The hint rests while the player aims and returns whether the order is cancelled or
    /// completed. No ending is set here, so the caller has to add one.
    /// </summary>
    private static Lesson GiveOrder(Lesson lesson, string speech, TutorTarget from, TutorTarget to) =>
        lesson
            .Drag(speech, from, to)
            .WithArrow()
            .Suspends("TargetingStarted", "TargetingCancelled", "TargetingCompleted");

    /// <summary>
    /// Ends once the building is the player's. For the mill the awaited marker is
    /// Raid.Mill.Player1, built from the same name that the component is given.
    /// </summary>
    private static Lesson WatchOwnerOf(Lesson lesson, string building)
    {
        lesson.Root.Add(new TutorCreateMarkerWithCombatUnitPlayer { CombatUnitMarkerName = building });
        return lesson.EndsOnMarker($"{building}.{Player.Player1}");
    }

    private void TeachTheRaid()
    {
        // Without this the lesson's arrows would come out of the real bag.
        Add("100", lesson => lesson.Unmasked().OnStart(() => Agent.IgnoreUnitsSpentInBattle(true)).EndsOn(BattleStart));
        Add("110", Welcome);
        Add(
            "120",
            lesson =>
                GiveOrder(lesson, "Send", Building(Home), Building(Mill))
                    .OnStart(() =>
                    {
                        Agent.AllowTargetingFromBuilding(Home);
                        Agent.AllowTargetingToBuilding(Mill);
                    })
                    .EndsOn($"{Home}.CreatedSquad")
        );
        Add("125", lesson => WatchOwnerOf(lesson, Mill).Say("Capture", Building(Home), Building(Mill)));
        Add(
            "127",
            lesson =>
            {
                // Borrows the light that Welcome created as shared, so step 110 has to come first.
                var light = lesson.Root.Add(new TutorProjectorAgent { _useSharedProjector = true });
                lesson
                    .OnStart(() => light.FollowMarkedObject(Mill))
                    .OnStart(light.ShowSmoothly)
                    .Say("Food")
                    .EndsOnTap()
                    .OnEnd(light.HideSmoothly);
            }
        );
        // The guide shows the last cue whose target is within reach: Ruin while the menu is
        // closed, Barracks once its item is there, and Ruin again if the player closes the menu.
        Add(
            "130",
            lesson =>
                lesson
                    .OnStart(() => Agent.AllowBuildingMenu(true))
                    .Click("Ruin", Building(Ruin))
                    .Click("Barracks", MenuItem(nameof(UIMenuConstruction), nameof(BuildType.Barracks)))
                    .EndsOn("Tutorial.Barracks.CreationStartedBy.Player1")
        );
        Add("135", lesson => lesson.Say("Counters").EndsOnTap());
        Add(
            "140",
            lesson =>
                lesson
                    .OnStart(() => Agent.AllowBuildingMenu(true))
                    .Click("Boost", Building(Home))
                    .Click("BoostPick", MenuItem(nameof(UIMenuBuffs), "Buff0"))
                    .EndsOn("Tutorial.UIMenuBuffs.ButtonClicked")
        );
        Add("150", lesson => DropAbility(lesson, "Arrows", AbilityType.Arrows, Building(Camp)));
        Add("155", lesson => lesson.Say("Charges", Building(Camp)).EndsOnTap());
        Add("160", lesson => DropAbility(lesson, "Hero", AbilityType.Hero, Ground(Landing)));
        Add("165", SteerTheHero);
        Add("170", StormTheCastle);

        // The battle runs on to its end, which the next step cuts in on.
        Add("180", lesson => lesson.Undimmed().After(1.5f, () => Agent.SendHumanWinEvent(true)).Say("Victory"));
        Add(
            "190",
            lesson =>
            {
                // This step is set off by the battle's end and not by its turn. As it follows 100,
                // it can cut in on the lessons in between.
                var options = lesson.Step.Options;
                (options.EventType, options.EventName) = (TutorEventTypes.TutorCustomMessage, "Tutorial.BattleEnd");
                options.ActivateImmediately = true;
                // TakeWhile stops at this very step, so those listed before it are marked as
                // completed, whichever of them the battle's end cut short.
                lesson
                    .OnStart(() => MarkAsCompleted(lesson, _steps.TakeWhile(step => step != lesson.Step)))
                    .OnStart(TutorProjectorAgent.DestroySharedProjectorView)
                    .EndsAtOnce()
                    .Saved();
            },
            after: "100"
        );
    }

    private void Welcome(Lesson lesson)
    {
        var light = lesson.Root.Add(
            new TutorProjectorAgent { _projectorViewTemplate = TutorProjectorView.Template, _createAsShared = true }
        );
        lesson
            .Root.AddButton("Skip", "Tutor.Skip", () => Skip(lesson), UIColor.Blue, 380, 68)
            .Anchor(Align.TopRight)
            .At(-24, -120);
        // The light is placed on Home before it is shown, then moves to the castle after 2.5
        // seconds, the same moment from which a tap may end the step.
        lesson
            .Paused()
            .OnStart(() =>
            {
                Agent.AdjustTutorCameraSize();
                Agent.EnableEnemyBuildingsAI(false);
                Agent.EnableGameEventListener(true);
                Agent.EnableProducingOfUnitsAndResources(false);
                light.SetPositionToMarkedObject(Home);
                light.ShowSmoothly();
            })
            .After(WelcomeSeconds, () => light.TweenPositionToMarkedObject(Castle))
            .Say("Welcome")
            .EndsOnTap(notBefore: WelcomeSeconds)
            .OnEnd(light.HideSmoothly);
    }

    /// <summary>Leaves only the steps that tidy up.</summary>
    private void Skip(Lesson lesson)
    {
        // The two steps left open still have work in the realm: one lifts the waiver on spent
        // units, the other closes the script. Marking comes before saving, so that the skip is
        // stored, and the game is unpaused below because Welcome paused it.
        MarkAsCompleted(lesson, _steps.Where(step => step.StepId is not (BackFromBattleId or LastStepId)));
        lesson.Step.SaveTutorialProgress();
        lesson.Step.Stop();
        Tutor.UnpauseGame();
        TutorProjectorAgent.DestroySharedProjectorView();
        TutorSceneLoader.LoadWorldScene(autoHideSplashScreen: true);
    }

    /// <summary>
    /// Three endings, because the hero may be gone before he is steered: the order itself, his
    /// object turning inactive, or 30 seconds. A marker without an object does not count as
    /// inactive, so the step does not end just because he is not marked yet.
    /// </summary>
    private static void SteerTheHero(Lesson lesson)
    {
        var marker = lesson.Root.Add(
            new MarkedObject { UniqueName = RaidHero, Register = MarkedObject.RegTypes.Never }
        );
        GiveOrder(lesson, "Steer", Spot(RaidHero, 150, 170, lift: 0.8f), Ground(Approach))
            .OnStart(() => Agent.AllowTargetingForAllBuildings())
            // He takes no order while he is still coming down.
            .After(1.6f, () => MarkHero(marker))
            .EndsOn("Tutorial.HeroSwiped")
            .Until(() => marker.ActualObject is { IsActive: false })
            .EndsAfter(30);

        static void MarkHero(MarkedObject marker)
        {
            if (Scenes.Find<HeroPresenter>() is { } hero)
                marker.OverrideActualObject(hero.Object);
        }
    }

    /// <summary>
    /// Two cues share one speech, and the guide takes the later one if it applies: with 12 warriors
    /// at home and 8 in the mill the arrow starts at home, with 8 and 8 at the mill. The step ends
    /// when the castle is taken, or after 120 seconds.
    /// </summary>
    private static void StormTheCastle(Lesson lesson)
    {
        const string Busy = "Raid.Busy";
        const string Idle = "Raid.Idle";
        // The hint's clock. A click sends Busy, which suspends the step and starts the timer;
        // after 9 seconds it sends Idle, which resumes the step and stops the timer.
        var reminder = lesson.Root.Add(new TutorCustomMessageTimer { delay = HintSeconds, message = Idle });
        lesson.Step.SuspendParams.BeforeAnimation = () => reminder.Enabled = true;
        lesson.Step.ResumeParams.BeforeAnimation = () => reminder.Enabled = false;
        // Off at first, as the hint is already showing then.
        reminder.Enabled = false;
        WatchOwnerOf(lesson, Castle)
            .Unmasked()
            .OnStart(() =>
            {
                Agent.AllowTargetingForAllBuildings();
                SetGates(isOpen: true);
                Agent.EnableProducingOfUnitsAndResources(true);
                Agent.ModifyEnemyCastleHealth(0.5f);
                Agent.UserClicks_BeginCheck();
            })
            .Drag("Storm", Building(Mill), Building(Castle))
            .WithArrow()
            .Drag("Storm", Building(Home), Building(Castle))
            .WithArrow()
            .While(() => WarriorsIn(Home) > WarriorsIn(Mill))
            .EveryFrame(() => Agent.UserClicks_CheckAndSendMessage(Busy))
            .Suspends(Busy, until: Idle)
            .EndsAfter(120);

        // A building that is missing or has no presenter counts as 0, so the comparison still
        // gives an answer.
        static int WarriorsIn(string building) =>
            TutorHelper.FindMarked(building)?.Get<BuildingPresenterProxy>()?.warriorsAmount.Value ?? 0;
    }
}
