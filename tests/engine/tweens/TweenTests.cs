/*
 * Tests easing curves, loops, kept tweens, sequences and the Animator. Most tests drive the _value
 * field through Linear, whose even pace lets the expected number be worked out from the time
 * passed. Seconds moves the clock, and the checks fall between the ends of tweens to stay clear of
 * rounding.
 */
namespace Hexhold.Engine.Tests;

public sealed class TweenTests : EngineTest
{
    private float _value;

    /// <summary>
    /// InOutQuint at 0.25 is 16 times 0.25 to the fifth, 0.0156; OutBounce at 1 / 2.75 is its first
    /// touch of the end value.
    /// </summary>
    [Theory]
    [InlineData(Ease.OutQuad, 0.5f, 0.75f)]
    [InlineData(Ease.OutCubic, 0.5f, 0.875f)]
    [InlineData(Ease.InBack, 0.5f, -0.0877f)]
    [InlineData(Ease.OutBack, 0.5f, 1.0877f)]
    [InlineData(Ease.InOutQuint, 0.25f, 0.0156f)]
    [InlineData(Ease.OutBounce, 1 / 2.75f, 1)]
    public void EasesHaveTheirUsualShapes(Ease ease, float time, float expected) =>
        Assert.Equal(expected, Easing.Evaluate(ease, time), 1e-3f);

    [Theory]
    [InlineData(LoopType.Restart, 2.5f, 10)]
    [InlineData(LoopType.Yoyo, 7.5f, 0)]
    [InlineData(LoopType.Incremental, 12.5f, 20)]
    public void LoopsGoOnAsTheirTypeSays(LoopType type, float inSecondLoop, float atEnd)
    {
        var tween = Linear(10, 1).SetLoops(2, type);
        // A quarter into the second loop: Restart is at 2.5 again, Yoyo on its way back at 7.5,
        // and Incremental goes on from 10 to 12.5.
        Seconds(1.25f);
        Assert.Equal(inSecondLoop, _value, 0.01f);
        Seconds(1);
        Assert.Equal((atEnd, false), (_value, tween.IsAlive));
    }

    [Fact]
    public void AKeptTweenCanBeGivenNewValuesAndRestartedFromItsOwnCompletion()
    {
        var completions = 0;
        var tween = Linear(10, 0.5f).Keep();
        // Completion comes at 0.5 seconds and the new delay lasts until 1.0. The check at 0.75
        // thus finds the new start value, 100, already applied, and the one at 1.5 is halfway to
        // 200.
        tween.OnComplete(() => tween.ChangeValues(100, 200, 1).OnComplete(() => completions++).Restart(newDelay: 0.5f));

        Seconds(0.75f);
        Assert.Equal(100, _value);
        Seconds(0.75f);
        Assert.Equal(150, _value, 0.1f);
        tween.Complete(withCallbacks: false);
        Assert.Equal((200, 0), (_value, completions));

        // Runs back from 200 to 100 in one second; Keep is why the tween is still alive
        // afterwards.
        tween.PlayBackwards();
        Seconds(1.1f);
        Assert.Equal((100, true), (_value, tween.IsAlive));
    }

    [Fact]
    public void ALoopingSequenceStartsEachTweenFromWhereTheLastEndedAndRepeatsItsCallbacks()
    {
        List<float> seen = [];
        Tween
            .Sequence()
            .Append(Linear(10, 0.5f))
            .AppendCallback(() => seen.Add(_value))
            .Append(Linear(30, 0.5f))
            .AppendCallback(() => seen.Add(_value))
            .SetLoops(2);

        // Halfway from 10 to 30. Had the second tween read its start when it was built, while
        // _value was 0, this would be 15.
        Seconds(0.75f);
        Assert.Equal(20, _value, 0.1f);
        Seconds(0.5f);
        // The second loop begins again at 0, so halfway to 10 is 5; going on from 30 would give
        // 20.
        Assert.Equal(5, _value, 0.1f);
        Seconds(1);
        Assert.Equal([10, 30, 10, 30], seen);
    }

    [Fact]
    public void OnlyUnscaledTweensMoveInAPauseAndNoneOutlivesItsTarget()
    {
        Time.Scale = 0;
        var target = SceneObject.Create("target");
        var scaled = target.TweenScale(2, 1);
        Linear(10, 1).SetUnscaled();
        Seconds(1.1f);
        Assert.Equal((Vector3.One, 10), (target.LocalScale, _value));

        target.DestroyNow();
        Step();
        Assert.False(scaled.IsAlive);
    }

    [Fact]
    public void AnAnimatorPlaysWhatWasAskedOfItWhileHidden()
    {
        var events = 0;
        var animator = SceneObject
            .Create("hint")
            .Hidden()
            .Add<Animator>()
            .AddState("Show", () => Linear(1, 0.2f))
            .AddState("Hide", () => Linear(0, 0.2f).OnComplete(() => events++))
            .OnBool("show", "Show", "Hide");

        // Nothing can play while the object is hidden, so the request must be remembered and show
        // its effect after activation.
        animator.SetBool("show", true);
        animator.Object.SetActive(true);
        Seconds(0.3f);
        Assert.Equal((1, 0), (_value, events));
        animator.SetBool("show", false);
        Seconds(0.3f);
        Assert.Equal((0, 1), (_value, events));
    }

    /// <summary>
    /// Takes only an end value; the start is read through the getter, which lets tweens follow on
    /// from each other.
    /// </summary>
    private Tween<float> Linear(float end, float seconds) =>
        Tween.To(() => _value, value => _value = value, end, seconds).SetEase(Ease.Linear);
}
