/*
 * Checks that a rewarded video pays only when watched to its end, and that pausing the game sends
 * only the reminders that still have a reason. Paid rewards gather in a string, while reminders
 * are read back from the log.
 */
namespace Hexhold.Tests.Backend;

public sealed class AdAndReminderTests : StartedGameTest
{
    [Fact]
    public void OnlyAVideoWatchedToItsEndPaysAndAnUnboundButtonShowsNone()
    {
        Start();
        var ads = CoreManager.Instance.Advertisement;
        var button = PopupManager.canvasHUD.AddButton("Watch", "Button.Skip", null);
        var paid = "";

        ads.BindButton(AdLocation.Shop_GiveGold, button, () => paid += "skipped");
        button.Press();
        Seconds(1);
        var window = PopupManager.ShowPopup<PopupMessage>();
        Input.ReportKey(Key.Escape);
        Step(2);
        // Escape closed the video and was used up by it, so the popup opened meanwhile stays.
        Assert.Equal((null, false), (Scenes.Find<AdInterlude>(), window.IsClosing));

        ads.BindButton(AdLocation.Shop_GiveGold, button, () => paid += "replaced");
        // Binding the button again replaces the earlier callback, so "replaced" is never paid.
        ads.BindButton(AdLocation.Shop_GiveGold, button, () => paid += "watched");
        button.Press();
        Seconds(AdInterlude.Seconds + 0.2f);
        Assert.Equal("watched", paid);
        Assert.Equal(["FirstAdView", "ViewedContent"], Social.Events);

        button.Press();
        Step(3);
        // The payment used up the binding, so this press opens no video.
        Assert.Null(Scenes.Find<AdInterlude>());
    }

    [Fact]
    public void AReminderWhoseReasonHasGoneIsNotSentAgain()
    {
        Start();
        Prefs.SetString("DailyTaskChestConsumeDate", Clock.Now.ToString("yyyy-MM-dd"));
        Assert.Equal(["Day14", "Day3", "Day7", "HexBuildProduceOverflow"], SentOnPause());
        Prefs.DeleteKey("DailyTaskChestConsumeDate");
        Assert.Equal(["Day14", "Day3", "Day7"], SentOnPause());
    }

    private string[] SentOnPause()
    {
        // Cleared first, so that only the reminders of this pause are counted.
        Logged.Clear();
        Application.SetPaused(true);
        Application.SetPaused(false);
        return
        [
            .. Logged.Where(line => line.Contains("Sending notification")).Select(line => line.Split(' ')[^1]).Order(),
        ];
    }
}
