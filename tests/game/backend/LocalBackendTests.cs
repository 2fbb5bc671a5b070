/*
 * Tests the local backend, which keeps accounts, their data, leaderboards and timers in a database
 * file, through the same typed requests that the client sends. LogIn creates or opens an account,
 * and later requests act for the account that logged in last. Ask and Refusal expect a result or
 * an error, both by way of Send, while Call wraps a script function. To imitate a restart, a test
 * disposes of _backend and opens a new one on the same file.
 */
using System.Text;

namespace Hexhold.Tests.Backend;

public sealed class LocalBackendTests : EngineTest
{
    /// <summary>
    /// Replaced when a test reopens the file, so Dispose closes whichever instance is current.
    /// </summary>
    private LocalBackend _backend;

    public LocalBackendTests() => _backend = new LocalBackend(FilePath);

    private string FilePath => Path.Combine(DataDirectory, LocalBackend.FileName);

    public override void Dispose()
    {
        _backend.Dispose();
        base.Dispose();
    }

    [Fact]
    public void NothingButALoginIsServedWithoutOne()
    {
        Assert.Equal(BackendErrorCode.NotAuthenticated, Refusal(new GetUserDataRequest(["key"])));
        // The login request itself is let through without a session, and fails only because the
        // identity is unknown and may not be created.
        Assert.Equal(
            BackendErrorCode.AccountNotFound,
            Refusal(new LoginRequest("", new(IdentityKind.Google, "nobody"), CreateAccount: false))
        );
        LogIn("ada");
        _backend.ForgetAllCredentials();
        Assert.Equal(BackendErrorCode.NotAuthenticated, Refusal(new ExecuteCloudScriptRequest("canEnter2", null)));
    }

    [Fact]
    public void AccountsLinksNamesAndDataOutlastARestartAndStayApart()
    {
        // Quotes and SQL in the name would break a statement that was put together from plain
        // text.
        const string name = "Ada'); DROP TABLE accounts; --";
        var social = new Identity(IdentityKind.Facebook, "secret-token");
        var ada = LogIn("ada");
        Ask(new UpdateUserTitleDisplayNameRequest(name));
        Ask(new UpdateUserDataRequest(new Dictionary<string, string> { ["key"] = "value" }));
        Ask(new LinkRequest(social, ForceLink: false));
        // Closed before the file is read and reopened, so the later answers must come from disk.
        _backend.Dispose();
        Assert.DoesNotContain("secret-token", File.ReadAllText(FilePath));
        _backend = new LocalBackend(FilePath);

        Assert.True(LogIn("bob").NewlyCreated);
        Assert.Empty(Ask(new GetUserDataRequest(["key"])).Data);
        // Bob is logged in now, and without ForceLink he cannot take over the identity linked to
        // Ada.
        Assert.Equal(BackendErrorCode.LinkedAccountAlreadyClaimed, Refusal(new LinkRequest(social, ForceLink: false)));
        Assert.Equal(
            new LoginResult(ada.PlayFabId, false, name),
            Ask(new LoginRequest("", social, CreateAccount: false))
        );
        // A key without a value is left out of the answer, and the read-only data does not see
        // what was written as user data.
        Assert.Equal("value", Ask(new GetUserDataRequest(["key", "other"])).Data.Single().Value);
        Assert.Empty(Ask(new GetUserReadOnlyDataRequest(["key"])).Data);
    }

    [Fact]
    public void LeaderboardsRankFromTheTopOrAroundThePlayer()
    {
        foreach (var score in new[] { 50, 10, 40, 30, 20 })
        {
            LogIn("player" + score);
            Call("updatePlayerStatisticsWithValidation", $$"""{"statisticName":"Score","value":{{score}}}""");
        }
        Assert.Equal([(0, 50), (1, 40)], Rows(new("Score", 2)));
        // The last login was player20, so the three rows centre on its score, which ranks fourth
        // at position 3. Among friends it stands alone and is ranked anew from 0.
        Assert.Equal([(2, 30), (3, 20), (4, 10)], Rows(new("Score", 3, IsAroundPlayer: true)));
        Assert.Equal([(0, 20)], Rows(new("Score", 9, IsFriendsOnly: true)));

        IEnumerable<(int, int)> Rows(GetLeaderboardRequest request) =>
            Ask(request).Leaderboard.Select(row => (row.Position, row.StatValue));
    }

    [Fact]
    public void TimersRunByTheCalendarAndBadCallsAreScriptErrors()
    {
        LogIn("ada");
        Assert.Null(Call("checkReward").FunctionResult);
        Call("startWaitReward");
        Assert.Equal("3600", Call("startWaitItem2", """{"name":"key","count":2}""").FunctionResult);
        Calendar.Skip(TimeSpan.FromMinutes(50));
        // 50 minutes are 3000 seconds, which leaves 600 of the hour.
        Assert.Equal("""{"remain":600}""", Call("checkReward").FunctionResult);
        Calendar.Skip(TimeSpan.FromMinutes(50));
        // After 100 minutes both keys are ready, so they share one hour; one after the other they
        // would need two.
        Assert.Equal(
            """{"key":{"expected":0,"ready":2,"remain":0,"period":3600}}""",
            Call("checkAllItems").FunctionResult
        );
        // A failing script still gives a normal result that carries an Error, not a BackendError.
        Assert.All(
            [Call("unheardOf"), Call("updateProfileAvatarAndFrame", "{}")],
            result => Assert.NotNull(result.Error)
        );
    }

    [Theory]
    [InlineData("SQLite format", "SQLite f0rmat")]
    [InlineData("display_name", "display_nane")]
    [InlineData("CREATE TABLE texts", "CREATE TABLE t(xts")]
    public void ADamagedFileIsSetAsideAndTheNextOneKeepsAccounts(string sound, string damaged)
    {
        ExpectError("set aside");
        LogIn("ada");
        _backend.Dispose();
        // Latin-1 maps each byte to one character and back, so the binary file survives the round
        // trip. The damaged text is as long as the sound one, so nothing else in the file moves.
        File.WriteAllText(
            FilePath,
            File.ReadAllText(FilePath, Encoding.Latin1).Replace(sound, damaged),
            Encoding.Latin1
        );

        _backend = new LocalBackend(FilePath);
        // Ada is new because the damaged file is no longer used; the next opening finds her in the
        // file that replaced it.
        Assert.True(LogIn("ada").NewlyCreated);
        _backend.Dispose();

        _backend = new LocalBackend(FilePath);
        Assert.False(LogIn("ada").NewlyCreated);
        Assert.Contains(damaged, File.ReadAllText(FilePath + ".damaged"));
    }

    private LoginResult LogIn(string id) =>
        Ask(new LoginRequest("", new(IdentityKind.CustomId, id), CreateAccount: true));

    private ExecuteCloudScriptResult Call(string function, string? arguments = null) =>
        Ask(new ExecuteCloudScriptRequest(function, arguments));

    private T Ask<T>(IRequest<T> request) => Assert.IsType<T>(Send(request));

    private BackendErrorCode Refusal<T>(IRequest<T> request) => Assert.IsType<BackendError>(Send(request)).Error;

    /// <summary>
    /// One variable takes the result or the error, and the callers tell them apart by type. It must
    /// still be null right after the call, as an answer comes with the next step and not from
    /// within Send.
    /// </summary>
    private object? Send<T>(IRequest<T> request)
    {
        object? answer = null;
        _backend.Send(request, result => answer = result, error => answer = error);
        Assert.Null(answer);
        Step();
        return answer;
    }
}
