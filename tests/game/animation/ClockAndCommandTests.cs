/*
 * Checks the millisecond clock, the commands that animated parts obey, the tracker that steers
 * parts by timed events, and the lists that deliver updates. The clock tests run scene frames and
 * read the static values of AATime. The command and tracker tests pass exact milliseconds instead,
 * so their expected times can be worked out by hand. The list tests need no animator at all.
 */
using static Hexhold.Animation.PlayCommands;
using static Hexhold.Animation.PlayStates;

namespace Hexhold.Tests.Animation;

public sealed class ClockAndCommandTests : AnimationTest
{
    [Fact]
    public void WholeMillisecondsAddUpToTheFrameTime()
    {
        SceneObject.Create("Second clock").Add<AATime>();
        // A frame lasts 16.67 ms, so 600 of them make 10,000 ms only if the fractions are carried
        // over; cutting each to 16 would give 9600. The second AATime must not advance the shared
        // clock twice.
        Step(600);
        Assert.InRange(AATime.intGameTime, 9999, 10_000);

        // The extra 500 ms go into the next frame alone: 516 or 517, and then 16 or 17 again.
        AATime.IncreaseTime(0.5f);
        Step();
        Assert.InRange(AATime.intDeltaTime, 516, 517);
        Step();
        Assert.InRange(AATime.intDeltaTime, 16, 17);
    }

    [Fact]
    public void InAPauseNotEvenAHastyAnimatorMoves()
    {
        // Two normal frames come first, so the zeros cannot be those of a clock that never ran.
        Step(2);
        Time.Scale = 0;
        Step();
        Assert.Equal((0, 0), (AATime.intDeltaTime, AATime.GetScaledIntDeltaTime(3)));
    }

    /// <summary>
    /// A part of 1000 ms starts at 900 unless it is stopped. With 250 ms it passes its end:
    /// stopping resets it to 0, pausing at the end holds 999, and pausing at the start holds 1000,
    /// the start of the next round. PAUSE still counts the frame it comes in (930), whereas RESUME
    /// does not (900). A jump to the start from 1050 goes on to 2000.
    /// </summary>
    [Theory]
    [InlineData(PLAYING, PLAY_to_end_and_STOP, 50, PLAYING, 950)]
    [InlineData(PLAYING, PLAY_to_end_and_STOP, 250, STOPPED, 0)]
    [InlineData(PLAYING, PLAY_to_end_and_PAUSE, 250, PAUSED, 999)]
    [InlineData(PLAYING, PLAY_to_start_and_PAUSE, 250, PAUSED, 1000)]
    [InlineData(PLAYING, PLAY_from_start, 250, PLAYING, 0)]
    [InlineData(PLAYING, PAUSE, 30, PAUSED, 930)]
    [InlineData(PLAYING, JUMP_to_start_and_PAUSE, 150, PAUSED, 2000)]
    [InlineData(PAUSED, RESUME, 30, PLAYING, 900)]
    [InlineData(PAUSED, none, 30, PAUSED, 900)]
    [InlineData(STOPPED, JUMP_to_end_and_PAUSE, 30, PAUSED, 999)]
    [InlineData(STOPPED, RESUME, 30, STOPPED, 0)]
    public void ACommandIsHandledByTheStateItFinds(
        PlayStates from,
        PlayCommands command,
        int delta,
        PlayStates to,
        int time
    )
    {
        var animator = NewAnimator();
        var part = animator.AddState("IDLE", 1).Require<AATransform>();
        animator.Initialize();
        if (from != STOPPED)
        {
            part.Play();
            part.Apply(from == PAUSED ? PAUSE : none, PLAYING, 900);
        }

        part.Command = command;
        part.UpdateAnimationState(delta);

        Assert.Equal((to, time), (part.State, part.Time));
    }

    /// <summary>
    /// The arm pauses from 100 to 200 ms of each tracker round, so 50 + 200 ms give it 100 + 50 =
    /// 150. A full round gives it 900, hence 950 after 1050 ms, and 900 + 100 + 50 = 1050 after a
    /// single step of 1250. The events are listed latest first and must still be handled in order
    /// of time.
    /// </summary>
    [Theory]
    [InlineData(new[] { 50, 200 }, 150, PLAYING)]
    [InlineData(new[] { 96, 16 }, 100, PAUSED)]
    [InlineData(new[] { 950, 100 }, 950, PLAYING)]
    [InlineData(new[] { 1250 }, 1050, PLAYING)]
    public void ATrackerSplitsEachFrameAtItsEvents(int[] frames, int time, PlayStates state)
    {
        var animator = NewAnimator();
        var arm = animator.Object.AddChild("Arm").Add<AATransform>();
        var track = new Track
        {
            SceneObject = arm.Object,
            Components = [arm],
            ifStopped = PLAY_from_start,
            Events = [new() { Time = 200, ifPaused = RESUME }, new() { Time = 100, ifPlaying = PAUSE }],
        };
        animator.AddState("IDLE", 1).Add(new AATracker { PlayTime = 1, Tracks = [track] });
        animator.Initialize();
        animator.PlayIdle();

        foreach (var frame in frames)
            animator.ForcedUpdate(frame);

        Assert.Equal((time, state), (arm.Time, arm.State));
    }

    [Fact]
    public void SubscribersMayLeaveWhileTheyAreNotified()
    {
        var list = new Subscription();
        List<string> calls = [];
        Action second = () => calls.Add("second");
        list.Add(() =>
        {
            calls.Add("first");
            list.Remove(second);
            list.Add(() => calls.Add("late"));
        });
        list.Add(second);

        // The round goes to those who were subscribed when it began: second is still called
        // although first removed it, and late has to wait for the next round.
        list.Invoke();

        Assert.Equal(["first", "second"], calls);
    }

    [Fact]
    public void AFailingComponentIsLoggedAndEndsOnlyItsAnimatorsFrame()
    {
        ExpectError("broken part");
        var list = new AnimationUpdateSubscription();
        var delivered = 0;
        list.Add(delta => delivered += delta);
        list.Add(_ => throw new InvalidOperationException("broken part"));
        list.Add(delta => delivered += delta);

        list.Invoke(16);

        // The first subscriber got its 16 ms and the one after the failure got none, otherwise the
        // sum would be 32.
        Assert.Equal(16, delivered);
    }
}
