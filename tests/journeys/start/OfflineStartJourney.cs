/*
 * Starts the game against a ScriptedBackend that fails in three ways: maintenance, no connection
 * and a malformed answer. Each launch installs the backend before StartGame, checks what the
 * player sees, then sets Answer to null so that requests reach the real backend and the map can
 * load.
 */
using static Hexhold.Journeys.StartSteps;

namespace Hexhold.Journeys;

/// <summary>The game starts by itself once a backend that was away, closed or confused answers properly.</summary>
public sealed class OfflineStartJourney : Journey
{
    public override string Name => "offline-start";

    protected override Action[] Launches => [UnderMaintenance, Unreachable, AnsweringNonsense];

    private static void UnderMaintenance()
    {
        var backend = new ScriptedBackend(Outside);
        // Other requests pass through, so the login succeeds and the entry check alone holds the
        // player back.
        backend.AnswerFunction("canEnter2", """{"datetime":"2030-01-01T00:00:00Z","response":2}""");
        StartGame();
        WaitFor<PopupAcceptable>();
        WaitSeconds(1);
        Assert.Equal(Texts.Get("Popup.Connect.Maintenance"), TextOf("Question"));
        Picture("maintenance");

        backend.Answer = null;
        Click("Accept");
        Click("Story/Skip");
        MapSteps.WaitForMap();
        // Accepting the popup repeats the login: one request from the start, one from the retry.
        Assert.Equal(2, backend.Requests.OfType<LoginRequest>().Count());
    }

    private static void Unreachable()
    {
        ExpectError("No connection");
        var backend = new ScriptedBackend(Outside);
        // Every request is an object, so this refuses them all.
        backend.Refuse<object>();
        StartGame();
        WaitFor<PopupNoInternet>();
        WaitSeconds(4.5f);
        Picture("no-internet");
        Assert.Single(backend.Requests);
        WaitSeconds(6);
        // Two retries have followed the first request by now, and they must not have stacked
        // further popups.
        Assert.Equal(3, backend.Requests.Count);
        Assert.Single(Scenes.FindAll<PopupNoInternet>());

        backend.Answer = null;
        MapSteps.WaitForMap();
        WaitUntil(() => Scenes.Find<PopupNoInternet>() is null, "the popup to close unaided", 1);
    }

    private static void AnsweringNonsense()
    {
        ExpectError("PlayFab error");
        var backend = new ScriptedBackend(Outside);
        // The response is a word here, where the maintenance answer has a number.
        backend.AnswerFunction("canEnter2", """{"response":"yes"}""");
        StartGame();
        WaitFor<PopupNoInternet>();
        Assert.Equal(LoginType.Nothing, PlayFabWrapper.EstablishedLoginType.Value);

        backend.Answer = null;
        MapSteps.WaitForMap();
    }
}
