/*
 * Covers how the game finds its account: logins, links between identities, the choice between
 * local and server progress, and what happens when requests fail. Calling Start again within a
 * test imitates a restart that keeps the saved data, while StartAsNewInstallation keeps only the
 * backend's file. Backend.Refuse makes one kind of request fail until Backend.Answer is set to
 * null. Results are read from PlayFabWrapper, Progress, the popups and the log.
 */
namespace Hexhold.Tests.Backend;

public sealed class LoginTests : StartedGameTest
{
    [Fact]
    public void ALinkedIdentityIsUsedAtTheNextStartAndNoSecretIsLogged()
    {
        Start();
        var account = PlayFabWrapper.PlayFabId;
        Assert.Equal("success", LoginSocial());
        Start();
        Assert.Equal(
            (account, LoginType.Facebook),
            (PlayFabWrapper.PlayFabId, PlayFabWrapper.EstablishedLoginType.Value)
        );
        // The whole log of both starts is searched, as neither the token nor the install hash may
        // appear in it.
        Assert.DoesNotContain(
            Logged,
            line => line.Contains("secret-token") || line.Contains(Hasher.InstallHash.ToString())
        );
    }

    [Theory]
    [InlineData("native native", LoginType.Native)]
    [InlineData("social social", LoginType.Facebook)]
    [InlineData("native social", LoginType.Facebook)]
    [InlineData("social native", LoginType.Facebook)]
    public void IdentitiesJoinOneAccountInAnyOrderAndEachLoginAnswersOnce(string logins, LoginType atNextStart)
    {
        // The start has already created an account, and each login must join that one and not open
        // another. Once the social login has been used, the next start prefers it, whatever the
        // order.
        Start();
        var account = PlayFabWrapper.PlayFabId;

        foreach (var login in logins.Split(' '))
            Assert.Equal("success", LoginFromScreen(login == "native" ? Server.LoginNative : Server.LoginFacebook));
        Start();

        Assert.Equal((account, atNextStart), (PlayFabWrapper.PlayFabId, PlayFabWrapper.EstablishedLoginType.Value));
    }

    [Theory]
    [InlineData(7, 2)]
    [InlineData(3, 1)]
    public void ANewInstallationTakesTheLinkedAccountsProgressOnlyWhenItDiffers(int localScore, int slotsAfterwards)
    {
        Start();
        // This score goes to the account with the link, and is what the new installation meets
        // later.
        Progress.RatingFights.SetScore(7);
        LoginSocial();
        var account = PlayFabWrapper.PlayFabId;

        StartAsNewInstallation();
        Progress.RatingFights.SetScore(localScore);
        // Serves as a marker: 2 slots afterwards mean that the local progress stayed, 1 that the
        // linked account's took its place. With 7 on both sides the local one stays, with 3
        // against 7 it is replaced.
        Progress.DailyTasks.progress.numSlots = 2;
        Progress.CurrentCampaign[0].Crowns.Value = 3;
        LoginSocial();
        // The crowns won locally are kept in both cases.
        Assert.Equal(3, Progress.CurrentCampaign.CrownsAll);
        Assert.Equal(
            (account, 7, slotsAfterwards),
            (PlayFabWrapper.PlayFabId, Progress.RatingFights.score, Progress.DailyTasks.progress.numSlots)
        );
    }

    [Fact]
    public void SigningInAgainDoesNotReplaceChangesThatAreNotUploadedYet()
    {
        Start();
        LoginSocial();
        // Changed after the link, so a login that took the server's older progress would lose the
        // 50.
        Progress.RatingFights.SetScore(50);
        Step();
        LoginFromScreen(Server.LoginNative);
        Assert.Equal(50, Progress.RatingFights.score);
    }

    [Fact]
    public void AChosenProgressReplacesTheOtherOneOnlyWithAConnection()
    {
        Start();
        var chosen = (RatingFightsProgressHandler)Progress.RatingFights.CreateEmptyClone();
        chosen.SetDefault();
        chosen.SetScore(9);
        List<ProgressLoadResult> results = [];

        // A ping goes ahead of the exchange; while it is refused, the score stays 0 and the popup
        // tells of the missing connection.
        Backend.Refuse<PingRequest>();
        Progress.UseProgress([chosen], results.Add);
        Step(2);
        Assert.Equal((0, true), (Progress.RatingFights.score, PopupManager.IsPopupOpen<PopupNoInternet>()));

        Backend.Answer = null;
        Progress.UseProgress([chosen], results.Add);
        Step(2);
        // The restart shows that the chosen progress was stored. Both attempts together gave a
        // single result.
        Start();
        Assert.Equal((9, true), (Progress.RatingFights.score, Assert.Single(results).isServerProgressUsed));
    }

    [Fact]
    public void AFailedUploadEndsTheLoginWithOneError()
    {
        ExpectError("UpdateUserData failed");
        ExpectError("No connection");
        Start();
        // Set after the start, so that only the upload made by the login fails.
        Backend.Refuse<UpdateUserDataRequest>();
        Assert.Equal("error", LoginSocial());
    }

    [Fact]
    public void AFailedDownloadAtStartIsRetried()
    {
        ExpectError("Failed to load progress");
        ExpectError("No connection");
        Start();
        LoginSocial();
        // The refusal is handed to Start because it has to hold for the download made while
        // starting.
        Start(() => Backend.Refuse<GetUserDataRequest>());
        Assert.True(PopupManager.IsPopupOpen<PopupNoInternet>());
        Backend.Answer = null;
        // Long enough for the retry, which happens without any action by the player and also
        // closes the popup.
        Seconds(6);
        Assert.Equal((WorldScene.Name, false), (Scenes.ActiveName, PopupManager.IsPopupOpen<PopupNoInternet>()));
    }

    [Fact]
    public void InvitingAfterTheSocialSessionLapsedSignsInAgain()
    {
        Start();
        LoginSocial();
        // Without a token the invitation needs a new sign-in first, and must still be reported
        // just once.
        Social.CurrentToken = null;
        var invitations = 0;
        Server.InviteFriends(_ => invitations++);
        Seconds(2);
        Assert.Equal((1, false), (invitations, Server.isPerformingLogin));
    }

    [Fact]
    public void ACancelledSignInIsAQuietFailure()
    {
        Start(() => Social.Cancels = true);
        Assert.Equal("error", LoginSocial());
        // The account keeps its earlier login type, and no popup blames the network.
        Assert.Equal(
            (LoginType.CustomId, false),
            (PlayFabWrapper.EstablishedLoginType.Value, PopupManager.IsPopupOpen<PopupNoInternet>())
        );
    }

    [Fact]
    public void AScriptErrorIsReportedAndIsNoSuccess()
    {
        // The message, the stack trace and each log line are joined into one error text.
        ExpectError("Boom\nStackTrace:\nat rule\nLogs:\none\ntwo\n---");
        Start();
        Backend.AnswerFunction("updatePlayerStatistics", null, new ScriptError("Boom", "at rule", ["one", "two"]));
        var isUpdated = false;
        PlayFabWrapper.UpdatePlayerStatistics("Score0", 1, "MissionScore00", 2, () => isUpdated = true);
        Step(2);
        Assert.False(isUpdated);
        // The arguments are checked by their exact names and order, as they went out in the last
        // request.
        Assert.Equal(
            """{"campaignStatisticName":"Score0","campaignStatisticValue":1,"missionStatisticName":"MissionScore00","missionStatisticValue":2}""",
            ((ExecuteCloudScriptRequest)Backend.Requests[^1]).FunctionParameter
        );
    }

    [Fact]
    public void AReportedLossOfNetworkIsCheckedAndTurnsFatalAfterThreeSeconds()
    {
        Start();
        var watcher = CoreManager.Instance.AppActivityWatcher;
        var fatalFrames = 0;
        watcher.networkFatalError.Subscribe(_ => fatalFrames++);
        ReportLoss();
        // The ping was answered, so the report alone does not count as a loss.
        Assert.True(watcher.networkIsConnected);

        Backend.Refuse<PingRequest>();
        ReportLoss();
        // The refused ping confirms the loss, but 2.9 seconds are still short of the three.
        Assert.Equal((false, 0), (watcher.networkIsConnected, fatalFrames));
        Seconds(0.2f);
        // At 3.1 seconds the error is fatal and is raised on several frames, not once. The range
        // leaves room for the frame rate.
        Assert.InRange(fatalFrames, 2, 12);

        static void ReportLoss()
        {
            Hexhold.App.QorinTools.FeedbackHelper.OnResponse(
                Hexhold.App.QorinTools.FeedbackHelper.Key.NetworkStateChanged,
                """{"IsConnected":false}"""
            );
            Seconds(2.9f);
        }
    }

    [Fact]
    public void AGameServiceThatNamesItsUserIsUnknownUntilLinkedAndThenOpensThatAccount()
    {
        Start();
        var (login, account, story) = (new GameCenter(), PlayFabWrapper.PlayFabId, "");
        Action Note(string word) => () => story += word;

        // The service knows its user, but no account is linked to that user yet, so the second
        // callback runs.
        login.TryLogin(Note("known "), Note("unknown "), Note("error "));
        Seconds(1);
        login.Link(Note("linked "), Note("error "));
        Seconds(1);
        StartAsNewInstallation();
        // The new installation began with an account of its own, so the match at the end comes
        // from the login.
        Assert.NotEqual(account, PlayFabWrapper.PlayFabId);
        login.Login(Note("in"), Note("error"));
        Seconds(1);

        Assert.Equal(("unknown linked in", account), (story, PlayFabWrapper.PlayFabId));
    }

    /// <summary>
    /// Quits first, so that nothing is saved after the files are deleted. The backend's file stays,
    /// as accounts live on a server and outlast the device. Prefs and Hasher are loaded again
    /// because they would still hold the old installation's values in memory.
    /// </summary>
    private void StartAsNewInstallation()
    {
        Quit();
        Directory.GetFiles(DataDirectory).Where(file => !file.EndsWith(LocalBackend.FileName)).ForEach(File.Delete);
        Prefs.Reload();
        Hasher.Init();
        Start();
    }
}
