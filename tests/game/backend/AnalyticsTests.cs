/*
 * Tests the analytics client Qorinlytics against a real HTTP listener on the local machine. The
 * client gathers events into batches, keeps undelivered ones as files in the stats directory and
 * posts them as a form; a file goes once its batch is delivered. StartSession stands for a start
 * of the app, and Serve plays the server for one upload, steps the game until the client has seen
 * the answer and returns the batch that was sent.
 */
using System.Net;
using System.Net.Sockets;
using System.Text.Json;

namespace Hexhold.Tests.Backend;

public sealed class AnalyticsTests : EngineTest
{
    private readonly HttpWebClient _web = new();
    private readonly HttpListener _server = new();
    private readonly string _address;

    public AnalyticsTests()
    {
        // Port 0 makes the system choose a free port. The probe must be closed before the listener
        // can take the same one.
        using (var probe = new TcpListener(IPAddress.Loopback, 0))
        {
            probe.Start();
            _address = "http://" + probe.LocalEndpoint;
        }
        _server.Prefixes.Add(_address + "/");
        _server.Start();
    }

    private string[] Batches => Directory.GetFiles(Path.Combine(DataDirectory, "stats"));

    public override void Dispose()
    {
        _web.Dispose();
        _server.Close();
        base.Dispose();
    }

    [Fact]
    public void ABatchIsPostedAsAFormRetriedLaterAndSentAfterARestart()
    {
        var client = StartSession(_address);
        client.Send(new Qorinlytics.BtnClickEvent(ButtonIds.MainMenu_Campaigns));
        client.Flush();
        var batch = Serve(client, HttpStatusCode.InternalServerError);
        Assert.Equal(
            ["batch", "session_info", "playfab", "btn_click"],
            JsonDocument
                .Parse(batch)
                .RootElement.EnumerateArray()
                .Select(entry => entry.EnumerateObject().Single().Name)
        );

        // The delay grows from 5 to 10 seconds after a second failure. Resuming 0.1 seconds early
        // sends nothing, and resuming 0.1 seconds late sends the same batch again.
        foreach (var wait in new[] { 5f, 10f })
        {
            Seconds(wait - 0.1f);
            client.OnApplicationResumed();
            Assert.False(client.isTransmittingData);
            Seconds(0.2f);
            client.OnApplicationResumed();
            Assert.Equal(batch, Serve(client, HttpStatusCode.BadRequest));
        }

        Assert.Single(Batches);
        // A new session finds the stored batch and uploads it unasked; the OK then removes its
        // file.
        Assert.Equal(batch, Serve(StartSession(_address), HttpStatusCode.OK));
        Assert.Empty(Batches);
    }

    [Fact]
    public void WithoutAnAddressBatchesCountAsDeliveredTenInARow()
    {
        for (var i = 0; i < 12; i++)
            FilePrefs.SetBytes("stats/unreadable" + i, [1, 2, 3]);
        var client = StartSession("");
        // Of the 12 stored batches the start delivers ten and leaves two, which quitting clears.
        Assert.Equal(2, Batches.Length);
        client.OnApplicationQuit();
        Assert.Equal((0, false), (Batches.Length, client.isTransmittingData));
    }

    [Fact]
    public void AnEventIsOneLineOfOrderedFieldsWithSevenDigitNumbers()
    {
        var battle = new Qorinlytics.HexBattleCompleteOrQuitEvent(
            BattleModeIds.Hex,
            new(12, 7),
            isVictory: false,
            seconds: 12345678,
            difficulty: 2,
            hexesHeld: 9,
            """{"a":1}""",
            isQuit: true
        );
        // Mission (12, 7) is written as 1207, 12345678 is rounded to seven digits, and the quotes
        // within unit_params become ^ so that they cannot end the string early.
        Assert.Equal(
            $$$"""{"battle":{"action_id":3,"campaign_id":2,"mission_number":1207,"mode_id":5,"mission_time":1.234568E+07,"earned_crowns_id":0,"start_crowns_num":9,"unit_params":"{^a^:1}","dt":"{{{Clock.Now:yyyy-MM-dd HH:mm:sszz}}}"}}""",
            battle.Serialize()
        );
    }

    private Qorinlytics StartSession(string address) => new("CLIENT", "PLAYER", "1.0.0.1", "test", _web, address);

    /// <summary>Answers the upload under way, and returns the value of its one form field.</summary>
    private string Serve(Qorinlytics client, HttpStatusCode status)
    {
        // Checked first, because GetContext blocks until a request arrives and would hang the test
        // without one.
        Assert.True(client.isTransmittingData);
        var context = _server.GetContext();
        Assert.Equal(("POST", "/v1/store/"), (context.Request.HttpMethod, context.Request.RawUrl));
        Assert.StartsWith("multipart/form-data", context.Request.ContentType);
        var form = new StreamReader(context.Request.InputStream).ReadToEnd().Split("\r\n");
        Assert.Contains("Content-Disposition: form-data; name=\"data\"", form);
        context.Response.StatusCode = (int)status;
        context.Response.Close();
        // Steps of zero length let the answer through without using up the retry delay that the
        // caller measures.
        while (client.isTransmittingData)
            Runtime.Step(0);
        // The body ends with the value, the closing boundary and an empty piece after the last
        // line break, so the value is third from the end.
        return form[^3];
    }
}
