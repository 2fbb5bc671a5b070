/*
 * Drives the tutorial engine frame by frame and checks how steps are chosen, interrupted,
 * completed and saved, and how game time is held. A test defines steps with Waiting and hands them
 * to Start, which builds the engine from a template and plays a frame; Send then delivers messages
 * and plays another. Results are read from static state such as ActiveId, Time.Scale and the
 * stored progress, so Start must come before a test reads Director. A step ends on the message
 * equal to its id unless setUp, which runs last, changes that.
 */
namespace Hexhold.Tests.Tutoring;

public sealed class TutorEngineTests : TutorTest
{
    [Fact]
    public void StepsFollowEachOtherAndARestartGoesOnAfterTheLastThatSaved()
    {
        var first = Waiting("10");
        var unsaved = Waiting("20", first, step => step.SaveProgressOnCompleted = false);
        // The array is in reverse, so the order 10, 20, 30 can only come from the CompletedSteps
        // link to the step before.
        TutorStep[] steps = [Waiting("30", unsaved), unsaved, first];
        Start(steps);

        // Step 10 is still active, so this early message must be lost; if it were kept, step 20
        // would end as soon as it began.
        Send("20");
        Send("10");
        Assert.Equal("20", ActiveId);
        Send("20");
        Assert.Equal("30", ActiveId);

        // After the reset only the stored progress counts. Step 20 was completed but not saved, so
        // the file lists 10 alone and step 20 is played again, although 30 was already active.
        Runtime.Reset();
        Start(steps);
        Assert.Equal(("20", "1 step(s) completed"), (ActiveId, $"{new TutorProgressStorage()}"));
        Assert.Equal("""{"CompletedStepsId":["10"]}""", FilePrefs.GetStringSafe(TutorProgressStorage.FILENAME));

        Send("20");
        Send("30");
        Assert.True(Tutor.IsTutorialCompleted());
        Assert.Null(Tutor.instance);
        Assert.False(Tutor.Initialize());
    }

    [Theory]
    [InlineData("ab", true, "", true, false)]
    [InlineData("ab", false, "", true, true)]
    [InlineData("b", false, "", true, false)]
    [InlineData("a", true, "ab", true, false)]
    [InlineData("a", true, "ab", false, true)]
    [InlineData("", true, "a", false, false)]
    public void RequirementsAskForAllOrAnyOfTheirSteps(
        string completed,
        bool allCompleted,
        string notCompleted,
        bool allNotCompleted,
        bool isPotential
    )
    {
        // This leaves a completed and b open. For "a" with "ab" as the steps not to be completed,
        // asking for all fails because a is completed, while asking for either passes because b is
        // open.
        Start(Waiting("a"), Waiting("b"));
        Send("a");

        var step = Waiting("c");
        (step.Options.CompletedSteps, step.Options.AllCompletedSteps) = (StepsOf(completed), allCompleted);
        (step.Options.NotCompletedSteps, step.Options.AllNotCompletedSteps) = (StepsOf(notCompleted), allNotCompleted);
        Assert.Equal(isPotential, step.IsPotentialStep());

        // The leading null must count neither way: it does not block "a" when all are required,
        // nor satisfy "b" when one is enough.
        static List<TutorStep?> StepsOf(string ids) => [null, .. ids.Select(id => Waiting($"{id}"))];
    }

    [Fact]
    public void AnImmediateStepCutsInOnceItsSceneMarkerAndMessageAreAllThere()
    {
        var running = Waiting("10");
        var urgent = Waiting(
            "20",
            setUp: step =>
            {
                var options = step.Options;
                (options.ActivateImmediately, options.Scene) = (true, "Field");
                (options.EventType, options.EventName) = (TutorEventTypes.TutorCustomMessage, "Alarm");
                (options.MarkerState, options.MarkerName) = (MarkerStateTypes.Active, "Bell");
            }
        );
        Scenes.Register("Field", _ => { });
        Start(running, urgent);

        // Three tries each lack one condition: the scene is only loaded additively, then the full
        // load has taken the Bell away, then the Bell is back but no new message comes. The last
        // try also shows that an earlier Alarm is not remembered. Step 20 would stay active once
        // started, so one assertion covers all three.
        MarkedThing("Bell");
        Scenes.Load("Field", additive: true);
        Send("Alarm");
        Scenes.Load("Field");
        Send("Alarm");
        MarkedThing("Bell");
        Step();
        Assert.Equal("10", ActiveId);

        Send("Alarm");
        Assert.Equal("20", ActiveId);
        Assert.True(Director.IsStepCompleted(running));
    }

    [Fact]
    public void AStepSuspendsAndResumesOnMessagesInTheOrderTheyCame()
    {
        List<string> played = [];
        Start(
            Waiting(
                "10",
                setUp: step =>
                {
                    Listen(step.SuspendParams, "Grab");
                    Listen(step.ResumeParams, "Drop");
                    step.SuspendParams.BeforeAnimation = () => played.Add("suspend");
                    step.ResumeParams.BeforeAnimation = () => played.Add("resume");
                    step.CompleteParams.AfterAnimation = () => played.Add("complete");
                }
            )
        );

        // One frame handles all six messages in turn. The first Drop finds nothing to resume and
        // Noise matches nothing, so neither leaves a trace; the last message completes the step
        // straight from its suspended state.
        Send("Drop", "Noise", "Grab", "Drop", "Grab", "10");
        Assert.Equal(["suspend", "resume", "suspend", "complete"], played);
    }

    [Theory]
    [InlineData(false, false, "10")]
    [InlineData(true, false, null)]
    [InlineData(false, true, null)]
    public void AStateThatStillPlaysIsLeftOnlyByAPreCheckOrASkip(bool preCheck, bool skips, string? active)
    {
        Start(
            Waiting(
                "10",
                setUp: step =>
                {
                    (step.StartParams.OverrideDuration, step.StartParams.PauseGame) = (5, true);
                    (step.StartParams.AllowSkipping, step.StartParams.SkippingDelay) = (skips, 1);
                    step.CompleteParams.PreCheck = preCheck;
                }
            )
        );
        // This click comes before the SkippingDelay of 1 second is over. It neither ends the
        // 5-second start state nor is kept for later, so after 2 seconds the state is unfinished
        // in every row.
        Director.SendTutorMaskClicked();
        Seconds(2);
        Assert.False(Tutor.activeStep!.StartParams.isFinished);

        Director.SendTutorMaskClicked();
        Send("10");
        // The pause lasts as long as the step, so the time scale is 0 where "10" could not end it
        // and 1 where the tutorial is over.
        Assert.Equal((active, active is null ? 1f : 0f), (ActiveId, Time.Scale));
    }

    [Fact]
    public void AStepMarkedFromOutsidePlaysOnBesideTheNextAndARewoundOneStartsOver()
    {
        var starts = 0;
        var first = Waiting("10", setUp: step => step.Options.BeforeStart = () => starts++);
        Start(first, Waiting("20", first));
        var running = Tutor.activeStep!;
        running.Rewind();
        Step();
        Assert.Equal(2, starts);

        Director.MarkActiveStepAsCompleted();
        Step();
        // Marking the step lets 20 begin but does not stop the first one, which still listens for
        // its own message and is destroyed only when that arrives.
        Assert.Equal(("20", false), (ActiveId, running.isStopped));
        Send("10");
        Assert.True(running.IsDestroyed);
    }

    [Fact]
    public void AnErrorInAStepEndsTheTutorialWithoutLeavingPauseOrMaskBehind()
    {
        ExpectError("Tutor is disabled due to exception");
        Start(
            Waiting(
                "10",
                setUp: step =>
                {
                    // Both states pause, so the pause is still wanted at the moment the exception
                    // is thrown and only the error handling can lift it.
                    step.StartParams.PauseGame = step.CompleteParams.PauseGame = true;
                    step.StartParams.MaskParams.MaskState = ScreenMaskStates.Enabled;
                    step.CompleteParams.BeforeAnimation = () => throw new InvalidOperationException();
                }
            ),
            Waiting("20")
        );
        Assert.Equal((0f, true, true), (Time.Scale, AASettings.globalPause, Tutor.holdsInput));

        Send("10");
        Assert.Equal((1f, false, false), (Time.Scale, AASettings.globalPause, Tutor.isTutorActive));
        Assert.False(Tutor.IsTutorialCompleted());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TimeRunsOnlyWhenNeitherTheTutorialNorTheMenuHoldsIt(bool tutorialLetsGoFirst)
    {
        Start();
        var menu = new object();
        Action[] releases = [Tutor.UnpauseGame, () => GamePause.Release(menu)];
        // A scale other than 1 shows that the earlier value returns and not a default. The holds
        // overlap, so the scale must stay 0 until both are released, in either order.
        Time.Scale = 0.5f;
        Tutor.PauseGame();
        GamePause.Hold(menu);

        releases[tutorialLetsGoFirst ? 0 : 1]();
        Assert.Equal(0, Time.Scale);
        releases[tutorialLetsGoFirst ? 1 : 0]();
        Assert.Equal(0.5f, Time.Scale);
    }

    [Fact]
    public void ARestartedEngineGoesOnWithTheNextStepAndAResetProgressStartsFromNothing()
    {
        Start(Waiting("10"), Waiting("20"));
        Tutor.Restart();
        Assert.Equal(("20", true), (ActiveId, Director.Enabled));

        Send("20");
        new TutorProgressStorage().ResetProgress();
        Assert.Equal((false, "Tutorial not started"), (Tutor.IsTutorialCompleted(), $"{new TutorProgressStorage()}"));
    }

    [Fact]
    public void ASecondEngineIsRemovedAndTheFirstGoesOn()
    {
        Start();
        var (first, second) = (Director, new Template<Tutor>(Tutor.Build).Instantiate());
        Step(2);
        Assert.Equal((true, first, "10"), (second.IsDestroyed, Tutor.instance, ActiveId));
    }

    [Fact]
    public void TheEventBufferKeepsTheOrderWhenItGrowsWhileWrapped()
    {
        var buffer = new TutorEventBuffer();
        for (var i = 0; i < 200; i++)
        {
            buffer.AddEvent(TutorEventTypes.TutorCustomMessage, $"{i}", null, null);
            // At i = 40 there are 41 events; dropping 30 leaves numbers 30 to 40 and moves the
            // head forward, so later growth must copy from the head on. In the end 170 remain, 30
            // to 199. The other passes drop 0, which must remove nothing.
            buffer.ClearHead(i == 40 ? 30 : 0);
        }
        Assert.Equal(
            Enumerable.Range(30, 170).Select(i => $"{i}"),
            Enumerable.Range(0, buffer.Count).Select(i => buffer[i].EventName)
        );
    }

    [Theory]
    [InlineData("Step 10-10", 1010, null)]
    [InlineData("2147483647", int.MaxValue, null)]
    [InlineData("2147483648", 0, "Parsed value before overflow is 214748364.")]
    [InlineData("1", 0, "TutorStepIds.TutorialCompleted")]
    [InlineData("Intro", 0, "TutorStepIds.NotAssigned")]
    [InlineData(" ", 0, null)]
    public void TheDigitsOfAnIdMakeItsAnalyticsNumber(string stepId, int expected, string? error)
    {
        if (error is not null)
            ExpectError(error);
        // The digits are joined, so "Step 10-10" gives 1010. For 2147483648 the value 214748364 is
        // reached, and the final 8 would exceed int.MaxValue. A failed conversion must also leave
        // the number at 0.
        Assert.Equal((expected != 0, expected), (TutorAnalytics.TryConvertStepId(Waiting(stepId), out var id), id));
    }

    [Fact]
    public void AStateWithATweenLastsUntilThatHasPlayed()
    {
        var view = SceneObject.Create("View");
        var slide = new TweenData
        {
            SceneObject = view,
            TweenEffect = TweenEffects.Transform_Move,
            Vector3 = Vector3.UnitX,
        };
        var tween = view.Add(new TweenWrapper { TweenList = [slide] });
        Start(Waiting("10", setUp: step => step.CompleteParams.tween = tween));

        Send("10");
        Seconds(0.5f);
        Assert.Equal("10", ActiveId);
        Assert.Equal(0.5f, view.Position.X, 0.05f);
        Seconds(0.6f);
        Assert.Equal((true, 1), (Tutor.IsTutorialCompleted(), view.Position.X));
    }

    [Fact]
    public void ASoftStartLeavesARunningTutorialAloneAndRemovesTheEngineOfACompletedOne()
    {
        Start(Waiting("10"), Waiting("20"));
        var (engine, step) = (Director, Tutor.activeStep);
        Tutor.SoftStart();
        Assert.Same(step, Tutor.activeStep);

        Tutor.MarkTutorialAsCompleted();
        Tutor.SoftStart();
        Assert.Equal((false, null), (Tutor.isAvailable, ActiveId));
        // The engine counts as unavailable at once, but its object is only gone after the next
        // frame.
        Step();
        Assert.False(engine.IsAlive());
    }

    [Fact]
    public void ALessonsClockWaitsWithThePausedGameUnlessTheLessonPausedIt()
    {
        Start();
        var rings = 0;
        SceneObject.Create("Clock").Add(new TutorCustomEventTimer { initialDelay = 1, events = () => rings++ });
        // This stop does not come from the tutorial, so the timer waits; once Tutor.PauseGame
        // holds the time, the timer runs on although the scale is still 0.
        Time.Scale = 0;
        Seconds(2);
        Assert.Equal(0, rings);

        Tutor.PauseGame();
        Seconds(1.1f);
        Assert.Equal(1, rings);
    }
}
