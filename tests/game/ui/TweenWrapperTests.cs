/*
 * Tests how a TweenWrapper plays a list of entries together, reports completion, rewinds and
 * replays. Every wrapper sits on _target, the object its working entries also animate, and results
 * are read from that object's transform after time has run.
 */
namespace Hexhold.Tests.UI;

public sealed class TweenWrapperTests : EngineTest
{
    private readonly SceneObject _target;

    public TweenWrapperTests() => _target = SceneObject.Create("Target");

    [Fact]
    public void ItCompletesOnceAfterItsLongestEntryAndRewindsToTheFirstState()
    {
        var wrapper = Wrap(
            Move(1f),
            new TweenData
            {
                SceneObject = _target,
                TweenEffect = TweenEffects.Transform_Scale,
                Vector3 = new(2f),
                Duration = 2f,
                Delay = 0.5f,
            }
        );
        var completions = 0;
        wrapper.OnCompleteAction += () => completions++;
        Assert.Equal(2.5f, wrapper.GetApproximateDuration(true));

        // The move ends at 1 second and the scaling at 2.5, its delay of 0.5 plus 2. At 1.5 the
        // wrapper is thus still playing with the move finished, and at 2.6 it has completed.
        wrapper.Play();
        Seconds(1.5f);
        Assert.Equal((0, true, 10f), (completions, wrapper.isPlaying, _target.Position.X));
        Seconds(1.1f);
        Assert.Equal((1, false, 2f), (completions, wrapper.isPlaying, _target.LocalScale.X));

        wrapper.Rewind();
        Assert.Equal((Vector3.Zero, Vector3.One), (_target.Position, _target.LocalScale));
    }

    /// <summary>
    /// The move is relative. Killed tweens are made anew from where the object stands, so two plays
    /// reach 20; kept ones go back to the saved start, so the second play ends at 10 again.
    /// </summary>
    [Theory]
    [InlineData(true, 20f)]
    [InlineData(false, 10f)]
    public void ASecondPlayStartsFromTheSavedStateOnlyWhenTweensAreKept(bool autoKill, float end)
    {
        var wrapper = Wrap(Move(1f));
        wrapper.AutoKill = autoKill;
        for (var i = 0; i < 2; i++)
        {
            wrapper.Play();
            Seconds(1.1f);
        }
        Assert.Equal(end, _target.Position.X, 3);
    }

    [Fact]
    public void AnEntryWithoutItsTargetIsSkippedWhileTheOthersPlay()
    {
        // Both messages are announced before Play. The broken entry comes first in the list, so
        // the wrapper has to carry on past it to reach the move.
        ExpectError("Unable to find MarkedObject \"Nowhere\" for tween: Lost");
        ExpectError("Failed to create tween: Lost");
        var wrapper = Wrap(
            new TweenData
            {
                Name = "Lost",
                UseMarkedObject = true,
                MarkedObject = "Nowhere",
                TweenEffect = TweenEffects.Transform_Move,
            },
            Move(1f)
        );

        wrapper.Play();
        Seconds(1.1f);

        Assert.Equal((false, 10f), (wrapper.isPlaying, _target.Position.X));
    }

    private TweenData Move(float duration) =>
        new()
        {
            SceneObject = _target,
            TweenEffect = TweenEffects.Transform_Move,
            Vector3 = new(10f, 0f, 0f),
            isRelative = true,
            Duration = duration,
        };

    private TweenWrapper Wrap(params TweenData[] entries) => _target.Add(new TweenWrapper { TweenList = [.. entries] });
}
