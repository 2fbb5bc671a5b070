/*
 * Receives the game's reports through the handler interfaces and sends them on as Qorinlytics
 * events. Init creates the sender, registers the component with AppEventCenter and follows later
 * logins; until it has run, Send drops what it is given. Many handlers only rearrange their
 * arguments, often into fields that several kinds of report share. Battle reports keep state as
 * well: building upgrades are counted from a battle's start, and the total travels with its end
 * event. Focus and quit notices go to the sender directly.
 */
using System.Runtime.InteropServices;

namespace Hexhold.Backend;

/// <summary>Turns what the game reports to the <see cref="AppEventCenter"/> into analytics events.</summary>
public sealed class AnalyticsAgent
    : Component,
        IUIEventHandler,
        IAppRatingEventHandler,
        ISocialEventHandler,
        IAdEventHandler,
        IBuyingEventHandler,
        IBattleEventHandler,
        IHexBattleEventHandler,
        IRatingFightEventHandler
{
    private Qorinlytics? _qorinlytics;
    /// <summary>
    /// Upgrades reported since the last battle start that was sent; set to zero there, not at the
    /// end of the battle.
    /// </summary>
    private int _buildingsUpgradeEventsCount;

    public void Init()
    {
        // A second call must not register the handler and the login subscription again, or reports
        // would be sent twice.
        if (_qorinlytics != null)
            return;
        _qorinlytics = new Qorinlytics(
            Hasher.ClientIdHexString,
            PlayFabWrapper.PlayFabId,
            ApplicationVersion.GetVersionWithBuild(),
            RuntimeInformation.OSDescription,
            GameStart.Services.Web,
            AppSettings.Current.analyticsAddress
        );
        // Comes after the sender exists, so that no report arriving from here on is lost to a null
        // sender.
        AppEventCenter.AddEventHandler(this);
        // The first value of the stream is passed over, and only those after it reach ReportLogin.
        PlayFabWrapper.EstablishedLoginType.Skip(1).Subscribe(ReportLogin).AddTo(this);
    }

    public void FlushEvents() => _qorinlytics?.Flush();

    /// <summary>
    /// Scenes, popups and tutorial steps share the window event; the action tells which enumeration
    /// the number in window_id belongs to.
    /// </summary>
    public void SceneLoadEvent(UIGroupIds group) =>
        Send(new Qorinlytics.WindowEvent((int)group, UIEventActionIds.SceneLoad));

    public void PopupShowEvent(UIGroupIds group) =>
        Send(new Qorinlytics.WindowEvent((int)group, UIEventActionIds.PopupShow));

    public void PopupCloseEvent(UIGroupIds group) =>
        Send(new Qorinlytics.WindowEvent((int)group, UIEventActionIds.PopupClose));

    public void ButtonClickEvent(ButtonIds button) => Send(new Qorinlytics.BtnClickEvent(button));

    public void TutorStepStartEvent(TutorStepIds step) => ReportStep(step, UIEventActionIds.TutorStepStart);

    public void TutorStepCompleteEvent(TutorStepIds step) => ReportStep(step, UIEventActionIds.TutorStepComplete);

    public void AppRatingEvent(int stars, string? comment = null) =>
        Send(new Qorinlytics.AppRatingEvent(stars, comment));

    public void FriendsNumberEvent(int count) => Send(new Qorinlytics.FriendsNumEvent(count));

    public void FriendInvitationsNumberEvent(int count) => Send(new Qorinlytics.FriendInvitationsNumEvent(count));

    public void ViralityEvent(string friendId, ViralityActionIds action) =>
        Send(new Qorinlytics.ViralityEvent(friendId, action));

    public void AdShowEvent(AdLocation location, AdContentIds content, AdShowActionIds action) =>
        Send(new Qorinlytics.AdShowEvent(location, content, action));

    public void BuyingAbilityEvent(AbilityType ability, int gold) =>
        Send(new Qorinlytics.BuyingAbilityEvent(ability, gold));

    public void BuyingCampaignEvent(int campaign, int gold) =>
        Send(new Qorinlytics.BuyingCampaignEvent(campaign, gold));

    public void BuyingFullEnergyEvent(int lives, int gold) => Send(new Qorinlytics.BuyingFullEnergyEvent(lives, gold));

    public void BuyingForCoinsEvent_Ability(AbilityType ability, int level, int gold) =>
        ReportPurchase(PurchaseForCoins.Ability, (int)ability, level, gold);

    public void BuyingForCoinsEvent_Avatar(int avatarId, int gold) =>
        ReportPurchase(PurchaseForCoins.Avatar, avatarId, 0, gold);

    public void BuyingForCoinsEvent_Frame(int frameId, int gold) =>
        ReportPurchase(PurchaseForCoins.Frame, frameId, 0, gold);

    public void BuyingForCoinsEvent_Material(BaseItem item, RarenessType rarity, int gold) =>
        ReportPurchase(PurchaseForCoins.Material, (int)item, (int)rarity, gold);

    public void BuyingForCoinsEvent_BuildingUpgrade(BuildType type, int level, int gold) =>
        ReportPurchase(PurchaseForCoins.BuildingUpgrade, (int)type, level, gold);

    public void CrownResetEvent(int totalCrowns, int currentMaxMission, int campaign, int gold) =>
        Send(new Qorinlytics.CrownResetEvent(totalCrowns, currentMaxMission, campaign, gold));

    public void BattleStartOrRestartEvent(
        int campaign,
        int mission,
        BattleModeIds mode,
        int startCrowns,
        float winRate,
        bool restart
    )
    {
        // Without a battle manager nothing is sent, and the upgrade count keeps its value.
        if (!IsInBattle(nameof(BattleStartOrRestartEvent)))
            return;
        Send(new Qorinlytics.BattleStartOrRestartEvent(campaign, mission, mode, startCrowns, winRate, "", restart));
        _buildingsUpgradeEventsCount = 0;
    }

    public void BattleCompleteOrQuitEvent(
        int campaign,
        int mission,
        BattleModeIds mode,
        int missionTime,
        int pointsLeft,
        int earnedCrowns,
        int earnedGold,
        bool quit
    )
    {
        // The event's constructor takes the points before the time, the reverse of this method;
        // both are integers, so a swap would still compile.
        if (IsInBattle(nameof(BattleCompleteOrQuitEvent)))
            Send(
                new Qorinlytics.BattleCompleteOrQuitEvent(
                    campaign,
                    mission,
                    mode,
                    pointsLeft,
                    missionTime,
                    earnedCrowns,
                    earnedGold,
                    _buildingsUpgradeEventsCount,
                    quit
                )
            );
    }

    public void BuildingUpgradeEvent() => _buildingsUpgradeEventsCount++;

    public void AbilitiesUseResultEvent(
        int campaign,
        int mission,
        AbilityType ability,
        float kills,
        int capturedBuildings,
        int abilityLevel
    ) =>
        Send(
            new Qorinlytics.AbilityUseResultEvent(
                campaign,
                mission,
                (int)ability,
                kills,
                capturedBuildings,
                abilityLevel
            )
        );

    /// <summary>The side travels in the ability's id, as the endpoint expects it.</summary>
    public void AbilityUseEvent(int campaign, int mission, AbilityType ability, int abilityLevel, Player player)
    {
        // Puts the player's number in both the low and the high 16 bits: number 1 gives 1 + 65536
        // = 65537, and number 0 leaves the ability's id as it is. Kills and captures are sent as
        // zero, as this reports the use and not its result.
        var side = (int)player | ((int)player << 16);
        Send(new Qorinlytics.AbilityUseResultEvent(campaign, mission, (int)ability + 1000 * side, 0, 0, abilityLevel));
    }

    public void HexBattleStartOrRestartEvent(Vector2Int hexPosition, int difficulty, int playerHexes, bool restart) =>
        Send(
            new Qorinlytics.HexBattleStartOrRestartEvent(
                BattleModeIds.Hex,
                hexPosition,
                difficulty,
                playerHexes,
                restart
            )
        );

    /// <summary>
    /// The stats are turned into text at once, so changes made to them after this call do not reach
    /// the event.
    /// </summary>
    public void HexBattleCompleteOrQuitEvent(
        Vector2Int hexPosition,
        int difficulty,
        int playerHexes,
        int battleTime,
        HexBattleStats stats,
        bool victory,
        bool quit
    ) =>
        Send(
            new Qorinlytics.HexBattleCompleteOrQuitEvent(
                BattleModeIds.Hex,
                hexPosition,
                victory,
                battleTime,
                difficulty,
                playerHexes,
                stats.ToJsonString(),
                quit
            )
        );

    public void RatingFightEvent(RatingFightStats stats) =>
        Send(
            new Qorinlytics.RatingFightEvent(
                stats.battleStateId,
                stats.campaignNumber,
                stats.missionNumber,
                BattleModeIds.RatingFight,
                stats.battleTime,
                stats.ToJsonString()
            )
        );

    /// <summary>
    /// Losing the focus is treated as suspension and regaining it as resumption; before Init both
    /// are ignored.
    /// </summary>
    protected override void OnApplicationFocus(bool isFocused)
    {
        if (isFocused)
            _qorinlytics?.OnApplicationResumed();
        else
            _qorinlytics?.OnApplicationSuspended();
    }

    protected override void OnApplicationQuit() => _qorinlytics?.OnApplicationQuit();

    /// <summary>
    /// Looks for the battle manager through its marker; a missing marker, object or component each
    /// gives null and so ends in the logged error and false. The operation name serves only the
    /// log.
    /// </summary>
    private static bool IsInBattle(string operation)
    {
        if (MarkerRegistry.GetMarker(nameof(BattleManager))?.SceneObject?.Get<BattleManager>() != null)
            return true;
        Log.Error(operation + ": BattleManager not found.");
        return false;
    }

    private void Send(Qorinlytics.Event analyticsEvent) => _qorinlytics?.Send(analyticsEvent);

    /// <summary>
    /// The meaning of id and level depends on the kind: the building type and its level for an
    /// upgrade, the item and its rarity for a material. Avatars and frames have no level and pass
    /// zero.
    /// </summary>
    private void ReportPurchase(PurchaseForCoins kind, int id, int level, int gold) =>
        Send(new Qorinlytics.BuyingForCoinsEvent(kind, id, level, gold));

    private void ReportStep(TutorStepIds step, UIEventActionIds action)
    {
        // Steps marked IgnoreStep are reported neither at their start nor at their completion.
        if (step != TutorStepIds.IgnoreStep)
            Send(new Qorinlytics.WindowEvent((int)step, action));
    }

    /// <summary>
    /// Facebook and native logins are reported as a connection, the native one under Google Play;
    /// for other types just the PlayFab id is sent. The id is read anew after each of these logins,
    /// as Init passed on only the one known then.
    /// </summary>
    private void ReportLogin(LoginType type)
    {
        if (type is LoginType.Facebook or LoginType.Native)
            Send(
                new Qorinlytics.SocialConnectEvent(
                    type == LoginType.Facebook ? SocialServiceIds.Facebook : SocialServiceIds.GooglePlay
                )
            );
        _qorinlytics?.SendPlayFabId(PlayFabWrapper.PlayFabId);
    }
}
