/*
 * Leads the lessons to a chosen step in each of three launches, and then disturbs them there. The
 * first two try orders, clicks and drags that the step does not ask for, check that nothing came
 * of them, and then make the step throw. The third takes away what the step points at and waits
 * for the lessons to give up by themselves. Each launch ends by checking what the player can do
 * once he is free.
 */
using static Hexhold.Journeys.BattleSteps;
using static Hexhold.Journeys.MapSteps;
using static Hexhold.Journeys.TutorialSteps;

namespace Hexhold.Journeys;

/// <summary>The lessons let the player do what they ask and nothing else, and an error or a dead end in one sets him free.</summary>
public sealed class TutorialMaskJourney : Journey
{
    public override string Name => "tutorial-mask";

    protected override Action[] Launches => [BreakInTheRaid, HoldOnTheMap, RunIntoADeadEnd];

    private static void BreakInTheRaid()
    {
        StartLessons();
        LearnUntil("120");
        var (home, mill, castle) = (BuildingAt(-19, -1), BuildingAt(-12, -6), BuildingAt(0, 0));
        var arrow = WaitFor<TutorBattleArrowView>().GetInChildren<SpriteRenderer>()!;
        // Two rounds show that the arrow comes back after it has gone. Its centre must lie within
        // 2 units of the midpoint between the two buildings.
        for (var drags = 0; drags < 2; drags++)
        {
            WaitUntil(() => arrow.Enabled && arrow.Size.Y > 4, "the arrow", 5);
            Picture("arrow");
            Assert.InRange(Vector2.Distance(arrow.Bounds.Center.XY, (home.Position + mill.Position).XY / 2), 0, 2);
            WaitUntil(() => !arrow.Enabled, "the arrow to go", 5);
        }

        Send(home, castle);
        Send(mill, home);
        ClickAt(((RectObject)Find("Pause")).ScreenRect.Center);
        Assert.Empty(SquadsOf(Player.Player1));
        Assert.False(PopupManager.IsAnyPopupOpen());
        Assert.NotNull(TutorCue.Current?.Hand);

        LearnUntil("135");
        // Paused first, so that a time scale of 1 afterwards shows that the failure lifted the
        // pause.
        Tutor.PauseGame();
        BreakTheStep();
        Assert.Equal((1f, true), (Time.Scale, Battle.reactiveInput.isActiveInput));
        Send(mill, castle);
        WaitUntil(() => SquadsOf(Player.Player1).Count > 0, "a squad");

        Click("Pause");
        // Looked up first, since the absence of the other two buttons proves something only when
        // the popup is there.
        Find("PopupOptionsBattle/Resume");
        Assert.False(IsShown("PopupOptionsBattle/Exit") || IsShown("PopupOptionsBattle/Restart"));
    }

    private static void HoldOnTheMap()
    {
        StartLessons();
        LearnUntil("220");
        // The point is compared with a later one, so the camera must be at rest before it is
        // taken. A drag of 200 that got through would break the limit of 5.
        WaitForCamera();
        var spot = ScreenPointOf(Meadow);
        ClickAt(spot);
        Drag(spot, spot + new Vector2(200, 0));
        ClickAt(((RectObject)Find("HUD/Forge")).ScreenRect.Center);
        WaitSeconds(0.5f);
        Assert.Null(World.HexSelected);
        Assert.False(PopupManager.IsAnyPopupOpen());
        Assert.InRange(Vector2.Distance(spot, ScreenPointOf(Meadow)), 0, 5);

        // A window that the lesson knows nothing of must not lock the player out.
        PopupManager.ShowPopup<PopupMessage>().Init("News", "A messenger has come.");
        Click("PopupMessage/Ok");
        WaitUntil(() => Tutor.holdsInput && TutorCue.Current is not null, "the lesson to go on");

        new Pupil().Learn(() => IsShown("PopupBuildingList"));
        PressKey(Key.Escape);
        WaitSeconds(0.5f);
        Assert.True(IsShown("PopupBuildingList"));

        // A hint is no such window: the buttons around it would be live.
        LearnUntil("240");
        WaitForCamera();
        ClickAt(TutorHandView.ToScreen(TutorCue.Current!.Hand!.FromPosition));
        WaitSeconds(2);
        Assert.True(PopupManager.IsPopupOpen<UIHint>());
        ClickAt(((RectObject)Find("HUD/Town")).ScreenRect.Center);
        WaitSeconds(2);
        Assert.Null(Scenes.Find<Town>());

        BreakTheStep();
        AssertFreeToPlay();
    }

    private static void RunIntoADeadEnd()
    {
        // The launch before left the tutorial completed, and with that save there would be no step
        // 220 to reach.
        EmptyDataFolder();
        StartLessons();
        LearnUntil("220");
        ExpectError("has waited in vain");
        Find("Hex Highlight").SetActive(false);
        WaitUntil(() => !Tutor.isTutorActive, "the lessons to be given up", 100);
        AssertFreeToPlay();
    }

    private static void BreakTheStep()
    {
        ExpectError("Tutor is disabled due to exception");
        // Nothing is thrown until the step calls this, so a pupil plays on until it does and the
        // lessons end. A step must be active here, which LearnUntil has asserted for the callers.
        Tutor.activeStep!.CompleteParams.BeforeAnimation = () => throw new InvalidOperationException("A broken lesson");
        new Pupil().Learn();
    }
}
