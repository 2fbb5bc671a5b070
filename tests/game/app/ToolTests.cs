/*
 * Covers small helpers of the app one by one: a priority queue, a timer bound to game time,
 * actions done by chance, random picks and the starter that opens the first scene. The tests share
 * no state; those on chance repeat a call many times and accept a range of counts.
 */
namespace Hexhold.Tests.App;

public sealed class ToolTests : EngineTest
{
    [Fact]
    public void APriorityQueueGivesTheSmallestFirstAndBearsBeingEmpty()
    {
        var queue = new Hexhold.App.QorinTools.PriorityQueue<string>(0, StringComparer.Ordinal);
        "d b a c b".Split(' ').ForEach(queue.Push);

        var order = "";
        // Six turns for five elements: in the last one Top is null, which gives the "-", and Pop
        // on the empty queue leaves Count at 0.
        for (var pop = 0; pop < 6; pop++, queue.Pop())
            order += queue.Top ?? "-";

        Assert.Equal(("abbcd-", 0), (order, queue.Count));
    }

    [Theory]
    [InlineData(FrameCountType.Update)]
    [InlineData(FrameCountType.FixedUpdate)]
    [InlineData(FrameCountType.EndOfFrame)]
    public void ATimerCountsGameTimeBetweenItsResetAndItsDisposal(FrameCountType phase)
    {
        var timer = new ReactiveTimer(TimeSpan.FromSeconds(1), stopped: true, phase);
        var ticks = 0;
        timer.onTimerUpdate.Subscribe(_ => ticks++);
        // The timer was made stopped, so these two seconds must bring no tick.
        Seconds(2);

        timer.Reset();
        Time.Scale = 0.5f;
        // At half speed 1.9 seconds are 0.95 of game time, just under the period. With the next 3
        // they make 2.45, hence two ticks.
        Seconds(1.9f);
        Assert.Equal(0, ticks);
        Seconds(3);
        timer.Dispose();
        Seconds(5);

        Assert.Equal(2, ticks);
    }

    [Theory]
    [InlineData(-1, 0, 0)]
    [InlineData(0.25f, 200, 300)]
    [InlineData(2, 1000, 1000)]
    public void SomethingIsDoneAsOftenAsItsChanceSays(float chance, int least, int most)
    {
        var done = 0;
        var reported = Enumerable
            .Range(0, 1000)
            .Count(_ => PossibilityUtils.TryDoWithPossibility(chance, () => done++));

        // Chances below 0 mean never and above 1 mean every time; 0.25 should give about 250 of
        // 1000.
        Assert.InRange(done, least, most);
        Assert.Equal(done, reported);
    }

    [Fact]
    public void EachElementOfAListOrASequenceIsPickedAboutEqually()
    {
        List<int> list = [0, 1, 2];
        // The list and the sequence are picked from separately, and 900 picks should give each of
        // the three elements about 300.
        foreach (
            var pick in new Func<int>[] { () => list.GetRandomElement(), () => list.AsEnumerable().GetRandomElement() }
        )
        {
            var picks = Enumerable.Range(0, 900).Select(_ => pick()).ToList();
            Assert.All(list, element => Assert.InRange(picks.Count(picked => picked == element), 250, 350));
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AStarterOpensTheFirstSceneOrShowsItsError(bool sceneExists)
    {
        if (sceneExists)
            Scenes.Register(CoreLoader.SceneName, _ => { });
        else
            ExpectError("There is no scene");
        // Hidden beforehand, so if it is active at the end, the starter has shown it.
        var error = SceneObject.Create("Error").Hidden();

        SceneObject.Create("Starter").Add(new GameStarter { error = error });
        Step();

        Assert.Equal((sceneExists, !sceneExists), (Scenes.IsLoaded(CoreLoader.SceneName), error.IsActive));
    }
}
