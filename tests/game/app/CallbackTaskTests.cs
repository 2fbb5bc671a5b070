/*
 * Checks when a CallbackTasks.Task delivers results and errors, and to whom. The constructor runs
 * a task whose work merely stores its listener in _work, so each test decides when Success or
 * Error arrives, while _heard records the deliveries in order.
 */
using TextTask = Hexhold.CallbackTasks.Task<int, string>;

namespace Hexhold.Tests.App;

public sealed class CallbackTaskTests : EngineTest
{
    private readonly List<string> _heard = [];
    private readonly TextTask _task;
    private CallbackTasks.TaskListener<int, string> _work;

    public CallbackTaskTests()
    {
        _task = new TextTask(listener => _work = listener).Subscribe(Note("a"), (_, error) => _heard.Add(error));
        _task.Run();
    }

    [Fact]
    public void APauseIsGameTime()
    {
        // At half speed the 0.5 s pause lasts 1 s, so nothing is heard after 0.9 s.
        Time.Scale = 0.5f;
        new CallbackTasks.Task(listener => listener.Error()).Subscribe(null, _ => _heard.Add("failed")).Run(0.5f);
        Seconds(0.9f);
        Assert.Empty(_heard);
        Seconds(2);
        Assert.Equal(["failed"], _heard);
    }

    [Fact]
    public void OnlyTheChosenOutcomeEndsTheSubscriptions()
    {
        // Successes leave the subscriptions alone; the first error, "x", ends them, so "y" and 3
        // go unheard.
        _task.UnsubscribeOnError();
        _work.Success(1);
        _work.Success(2);
        _work.Error("x");
        _work.Error("y");
        _work.Success(3);
        Assert.Equal(["a1", "a2", "x"], _heard);
    }

    [Fact]
    public void ADeliveryReachesExactlyThoseSubscribedWhenItBegan()
    {
        // "late" joins during result 1 and first hears 2. Unsubscribing during 2 still lets "b"
        // and "late" hear it, but nobody hears 3.
        _task.Subscribe((task, result) => _ = result == 1 ? task.Subscribe(Note("late")) : task.Unsubscribe());
        _task.Subscribe(Note("b"));
        _work.Success(1);
        _work.Success(2);
        _work.Success(3);
        Assert.Equal(["a1", "b1", "a2", "b2", "late2"], _heard);
    }

    [Fact]
    public void ACallbacksExceptionTravelsAndLeavesTheTaskUsable()
    {
        _task.Subscribe((_, _) => throw new TimeoutException()).Subscribe(Note("b"));
        Assert.Throws<TimeoutException>(() => _work.Success(1));
        _task.Unsubscribe();
        _work.Success(2);
        Assert.Equal(["a1"], _heard);
    }

    private Action<TextTask, int> Note(string name) => (_, result) => _heard.Add(name + result);
}
