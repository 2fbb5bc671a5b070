/*
 * Checks how a SupportController waits for a reward that takes an hour on the scripted backend.
 * The constructor starts the game and then a controller whose signals are written to _heard, so
 * that tests can compare the order of events. Calls counts the cloud functions asked for, while
 * Seconds, Step and Calendar.Skip move the time.
 */
namespace Hexhold.Tests.Backend;

public sealed class SupportControllerTests : StartedGameTest
{
    private const long Hour = 3600;

    private readonly List<string> _heard = [];
    private readonly SupportController _support;

    public SupportControllerTests()
    {
        Start();
        // Drops what the start and the login sent, so that Calls counts the controller's own
        // requests.
        Backend.Requests.Clear();
        _support = new SupportController();
        _support.OnConnectionChanged.Where(isConnected => !isConnected).Subscribe(_ => _heard.Add("offline"));
        _support.OnStartWait.Subscribe(_ => _heard.Add("wait"));
        _support.OnReady.Subscribe(_ => _heard.Add("ready"));
    }

    [Fact]
    public void AWaitStartsCountsDownInRealTimeAndIsFoundReadyOnResuming()
    {
        List<string> shown = [];
        _support.RemainObservable.Subscribe(remain => shown.Add(remain.ToStringLong()));
        // The count has to move on unscaled time: 2.5 seconds still show two values.
        Time.Scale = 0;
        Seconds(2.5f);
        Assert.Equal(["59 min 59 sec", "59 min 58 sec"], shown);
        Assert.Equal("02:05", new ServerItemRemain { Value = Hour + 125 }.ToStringShort());

        Calendar.Skip(TimeSpan.FromHours(2));
        Resume();
        Assert.Equal(["wait", "ready"], _heard);
        Assert.Equal((0, 1), (_support.ItemRemain.Value, Calls("startWaitReward")));
    }

    [Fact]
    public void TheEndOfTheCountAsksAgain()
    {
        Step(4);
        // Resuming with about 3 seconds left gives the second wait. No resume follows the next
        // skip, so it is the end of the count itself that asks again and finds the reward ready.
        Calendar.Skip(TimeSpan.FromSeconds(Hour - 3));
        Resume();
        Calendar.Skip(TimeSpan.FromSeconds(10));
        Seconds(3.1f);
        Assert.Equal(["wait", "wait", "ready"], _heard);
    }

    [Fact]
    public void WhileOfflineOneRetryIsPendingHoweverOftenTheGameResumes()
    {
        Step(4);
        ExpectError("No connection");
        Backend.Refuse<ExecuteCloudScriptRequest>();
        for (var i = 0; i < 3; i++)
            Resume();
        Backend.Requests.Clear();
        Seconds(9);
        Assert.Equal(0, Calls("checkReward"));
        // One retry comes about every 10 seconds: none by 9, two by 21. A retry pending for each
        // of the three resumes would have made six.
        Seconds(12);
        Assert.Equal(2, Calls("checkReward"));
        Assert.InRange(_support.ItemRemain.Value, Hour - 23, Hour - 20);

        _support.Dispose();
        Resume();
        Seconds(12);
        Assert.Equal(2, Calls("checkReward"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AStartThatFailsOrAnswersNothingIsNoReward(bool scriptFails)
    {
        Backend.AnswerFunction("startWaitReward", null, scriptFails ? new ScriptError("Crash", "", []) : null);
        Step(4);
        // With the scripted answer gone, the retry after 10 seconds reaches the local backend and
        // the wait begins.
        Backend.Answer = null;
        Seconds(10.1f);
        Assert.Equal(["offline", "wait"], _heard);
    }

    [Fact]
    public void ACheckThatFailsKeepsTheRunningWait()
    {
        Step(4);
        Backend.AnswerFunction("checkReward", null, new ScriptError("Crash", "", []));
        Resume();
        Assert.Equal(["wait", "offline"], _heard);
        Assert.Equal(1, Calls("startWaitReward"));
    }

    private static void Resume()
    {
        Application.SetPaused(true);
        Application.SetPaused(false);
        Step(4);
    }

    private int Calls(string function) =>
        Backend.Requests.OfType<ExecuteCloudScriptRequest>().Count(call => call.FunctionName == function);
}
