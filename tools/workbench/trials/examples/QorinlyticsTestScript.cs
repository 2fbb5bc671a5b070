/*
 * Runs an analytics client through a whole session by hand. OnStart builds the client and sends
 * the player id, and the first Update then sends two batches of events with a flush between them,
 * before it signals the quit. A static flag, set at the end of that pass, turns later updates into
 * no-ops.
 */
using static Hexhold.Backend.Qorinlytics;

namespace Hexhold.Workbench;

/// <summary>Sends a sample of the analytics events, once in a run. With an empty address nothing leaves the client.</summary>
internal sealed class QorinlyticsTestScript(IWebClient web, string address = "") : Component
{
    /// <summary>
    /// Static, so it is shared by all instances: one created later still builds a client and sends
    /// the player id in OnStart, but skips the events.
    /// </summary>
    private static bool _isFirstRun = true;

    private Qorinlytics _client = null!;

    protected override void OnStart()
    {
        _client = new Qorinlytics("TESTCLIENT000000", null, "0.0.1", "Test OS", web, address);
        _client.SendPlayFabId("TESTPLAYER000000");
    }

    protected override void Update()
    {
        if (!_isFirstRun)
            return;
        Send(
            new BtnClickEvent(ButtonIds.HUD_Avatar),
            new WindowEvent((int)UIGroupIds.PopupShop, UIEventActionIds.PopupShow),
            new SocialConnectEvent(SocialServiceIds.Facebook),
            new FriendsNumEvent(12),
            new AdShowEvent(AdLocation.Shop_GiveGold, AdContentIds.RewardedVideo, AdShowActionIds.AdShowEnd),
            new AdRewardEvent(
                AdLocation.Shop_GiveGold,
                ItemIds.Money,
                UIGroupIds.PopupShop,
                100,
                AdRewardActionIds.RewardTaken
            ),
            new BuyingAbilityEvent(AbilityType.Dragon, gold: 450),
            new BuyingCampaignEvent(campaign: 1, gold: 5000),
            new CrownResetEvent(totalCrowns: 30, currentMaxMission: 12, campaign: 0, gold: 200),
            new WarriorParamLevelUpEvent(WarriorType.Archer, parameter: 1, crowns: 2),
            new AbilityParamLevelUpEvent(AbilityType.Dragon, parameter: 1, crowns: 3)
        );
        // Ends the first batch here, so that the events below go through the client after an
        // explicit flush.
        _client.Flush();
        Send(
            new BattleStartOrRestartEvent(0, 3, BattleModeIds.Normal, 6, 0.5f, "{\"test\":1}", isRestart: false),
            new BattleCompleteOrQuitEvent(0, 3, BattleModeIds.Normal, 250, 95, 3, 120, 4, isQuit: false),
            new AbilityUseResultEvent(0, 3, (int)AbilityType.Dragon, kills: 17, capturedBuildings: 1, abilityLevel: 2),
            new ViralityEvent("TESTFRIEND000000", ViralityActionIds.KeyReceived)
        );
        // Called directly while the program keeps running, so the quit handling is exercised too.
        // It has to follow the last Send.
        _client.OnApplicationQuit();
        _isFirstRun = false;
    }

    private void Send(params Event[] events) => Array.ForEach(events, _client.Send);
}
