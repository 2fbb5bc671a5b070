/*
 * Tests coroutines, timed streams, observable values, signals and the random generator. Routines
 * and subscriptions are tied to the _owner component, whose deactivation or destruction must end
 * them. Time moves only through Step and Seconds, so frame numbers and tick counts can be compared
 * exactly.
 */
using R3;

namespace Hexhold.Engine.Tests;

public sealed class RoutineAndStreamTests : EngineTest
{
    private readonly Component _owner;

    public RoutineAndStreamTests() => _owner = SceneObject.Create("owner").Add<AlphaGroup>();

    [Fact]
    public void ARoutineBeginsInsideTheCallAndResumesAtTheFramesItAsksFor()
    {
        List<int> frames = [];
        IEnumerator Nested()
        {
            yield return Wait.Seconds(0.5f);
        }
        IEnumerator Steps()
        {
            // Frame 0 is noted inside StartRoutine. The null resumes in frame 1, the end-of-frame
            // wait still in 1, the nested half second 30 frames later in 31, and the condition in
            // 40. The last null ends the routine in frame 41.
            foreach (var wait in (object?[])[null, Wait.EndOfFrame, Nested(), Wait.Until(() => Time.Frame >= 40), null])
            {
                frames.Add(Time.Frame);
                yield return wait;
            }
        }

        var routine = _owner.StartRoutine(Steps());
        Step(41);

        Assert.Equal([0, 1, 1, 31, 40], frames);
        Assert.False(routine.IsRunning);
    }

    [Fact]
    public void DisablingTheOwnerKeepsItsRoutinesButDeactivatingEndsThemForGood()
    {
        var steps = 0;
        IEnumerator Count()
        {
            // steps grows only on resuming, so the start itself counts nothing and three frames
            // give 3.
            for (; ; steps++)
                yield return null;
        }
        _owner.StartRoutine(Count());
        _owner.Enabled = false;
        Step(3);
        _owner.Object.SetActive(false);
        _owner.Object.SetActive(true);
        Step(3);
        Assert.Equal(3, steps);
    }

    [Theory]
    [InlineData(TimeBase.Scaled, 1f, 10)]
    [InlineData(TimeBase.Scaled, 0f, 0)]
    [InlineData(TimeBase.Fixed, 0.5f, 5)]
    [InlineData(TimeBase.Fixed, 0f, 0)]
    [InlineData(TimeBase.Real, 0f, 10)]
    public void IntervalsFollowTheirClockAndEndWithTheirOwner(TimeBase timeBase, float scale, int expected)
    {
        Time.Scale = scale;
        var ticks = 0;
        Streams.Interval(0.3f, timeBase).Subscribe(_ => ticks++).AddTo(_owner);
        // The extra 0.05 keeps the tenth tick, due at 3.0, clear of rounding. At half scale only
        // 1.525 seconds pass, enough for five ticks.
        Seconds(3.05f);
        _owner.DestroyNow();

        Assert.Equal((expected, 0), (ticks, Streams.SubscriptionCount));
    }

    [Fact]
    public void AValueReplaysSkipsEqualsNotifiesReentrantlyAndIsHarmlessAfterDisposal()
    {
        var value = new ObservableValue<int>(1);
        List<int> seen = [];
        // Order matters: this observer comes first and sets 3 while 2 is being delivered. The
        // nested delivery of 3 therefore reaches seen before the outer one gets there with 2.
        value.Where(now => now == 2).Subscribe(_ => value.Value = 3);
        value.Subscribe(seen.Add);

        value.Value = 1;
        value.Value = 2;
        value.Dispose();
        value.Dispose();
        value.Value = 9;

        Assert.Equal([1, 3, 2], seen);
        Assert.Equal(9, value.Value);
    }

    [Fact]
    public void AnObserverThatLeavesDuringDeliveryDoesNotMakeTheNextMissIt()
    {
        var signal = new Signal<int>();
        List<string> seen = [];
        // Take(1) unsubscribes in the middle of the first delivery, with the second observer still
        // to be served.
        signal.Take(1).Subscribe(number => seen.Add($"once {number}"));
        signal.Subscribe(number => seen.Add($"always {number}"));

        signal.OnNext(1);
        signal.OnNext(2);

        Assert.Equal(["once 1", "always 1", "always 2"], seen);
    }

    [Fact]
    public void ChanceRepeatsFromASavedStateAndKeepsItsBounds()
    {
        // The upper bound of 3 is excluded, so the draws are -2 to 2. An empty range such as (5,
        // 5) gives its lower bound.
        int[] Draws() => [.. Enumerable.Range(0, 200).Select(_ => Rng.Range(-2, 3))];
        var state = Rng.State;
        var first = Draws();
        Rng.State = state;

        Assert.Equal(first, Draws());
        Assert.Equal([-2, -1, 0, 1, 2], first.Distinct().Order());
        Assert.Equal(5, Rng.Range(5, 5));
    }
}
