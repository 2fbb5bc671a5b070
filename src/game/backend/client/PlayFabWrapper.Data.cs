/*
 * Reads and writes player data, title texts, leaderboards, statistics and push registrations on
 * the server. Public methods build a request and pass it with their callbacks to SendIfLoggedIn,
 * Send or RunCloudScript. Some cases are settled without a request: user data under an anonymous
 * login, and friends' leaderboards without a Facebook login. Callers must heed which callbacks a
 * method offers, since several pass no error callback on and so tell their caller only of success.
 */
namespace Hexhold.Backend;

public static partial class PlayFabWrapper
{
    /// <summary>Anonymous accounts keep their progress on the device only.</summary>
    private static bool IsAnonymous => IsLoggedIn && _establishedLoginType.Value == LoginType.CustomId;

    /// <summary>Always answers; with null when the text cannot be had.</summary>
    public static void GetTitleData(string key, Action<string?> onLoaded) =>
        ReadTitleData(key, onLoaded, () => onLoaded(null));

    /// <summary>
    /// No error callback is passed, so a failure does not reach onLoaded as it does in
    /// GetTitleData; null here means that the answer lacked the key.
    /// </summary>
    public static void GetSettings(Action<string?> onLoaded) => ReadTitleData("settings", onLoaded, null);

    public static void GetMarketJson(Action<string?> onLoaded) => ReadTitleData("market", onLoaded, null);

    public static void GetSupportBattleJson(Action<string?> onLoaded) => ReadTitleData("battlesupport", onLoaded, null);

    /// <summary>Under an anonymous login this succeeds at once, with no result.</summary>
    public static void GetUserData(IReadOnlyList<string> keys, Action<DataResult?> onLoaded, Action? onError)
    {
        // The callback runs before this method returns, so whatever it uses must be ready before
        // the call.
        if (IsAnonymous)
            onLoaded(null);
        else
            SendIfLoggedIn(new GetUserDataRequest(keys), onLoaded, onError);
    }

    /// <inheritdoc cref="GetUserData"/>
    public static void UpdateUserData(
        IReadOnlyDictionary<string, string> data,
        Action<EmptyResult?> onUpdated,
        Action? onError
    )
    {
        if (IsAnonymous)
            onUpdated(null);
        else
            SendIfLoggedIn(new UpdateUserDataRequest(data), onUpdated, onError);
    }

    /// <summary>Answers once: with the record, with zeros for a player who has none, or with null on failure.</summary>
    public static void GetRatingFightsPlayerData(Action<RatingFightsPlayerData?> onLoaded)
    {
        // Fail goes to both calls, so that a missing login and a failed request each end in the
        // same null answer.
        if (VerifyLoggedIn(Fail))
            Send(new GetUserReadOnlyDataRequest([STATISTICS_RATING_FIGHTS]), Read, Fail);

        // A player without the entry gets "{}", from which FieldJson makes a record with its
        // numbers at zero; text that cannot be read ends in Fail. GetRawText is needed because
        // ReadAnswer supplies a parsed element while FieldJson takes text.
        void Read(DataResult result) =>
            ReadAnswer(
                result.Data.GetValueOrDefault(STATISTICS_RATING_FIGHTS, "{}"),
                json => FieldJson.Read<RatingFightsPlayerData>(json.GetRawText()),
                onLoaded,
                Fail
            );

        void Fail() => onLoaded(null);
    }

    public static void UpdateUsername(string username, Action<DisplayNameResult>? onUpdated) =>
        SendIfLoggedIn(new UpdateUserTitleDisplayNameRequest(username), onUpdated);

    public static void UpdateAvatarUrl(string avatarUrl, Action<EmptyResult>? onUpdated) =>
        SendIfLoggedIn(new UpdateAvatarUrlRequest(avatarUrl), onUpdated);

    public static void AndroidDevicePushNotificationRegistration(
        string pushDeviceToken,
        Action<EmptyResult>? onRegistered
    ) => SendIfLoggedIn(new PushRegistrationRequest("Android", pushDeviceToken), onRegistered);

    /// <summary>
    /// Sends the token as lower-case hex, two digits for each byte: the bytes 10 and 255 become
    /// "0aff".
    /// </summary>
    public static void RegisterForIOSPushNotification(byte[] pushDeviceToken, Action<EmptyResult>? onRegistered) =>
        SendIfLoggedIn(new PushRegistrationRequest("iOS", Convert.ToHexStringLower(pushDeviceToken)), onRegistered);

    /// <summary>Answers once; with null on failure, and for friends without a social login.</summary>
    public static void GetLeaderboard(
        string statisticName,
        int size,
        bool isFriend,
        bool getAllStatistics,
        Action<IReadOnlyList<LeaderboardEntry>?> onLoaded
    ) => ReadLeaderboard(new(statisticName, size, IsAroundPlayer: false, isFriend, getAllStatistics), onLoaded);

    /// <inheritdoc cref="GetLeaderboard"/>
    public static void GetLeaderboardAroundPlayer(
        string statisticName,
        int size,
        bool isFriend,
        bool getAllStatistics,
        Action<IReadOnlyList<LeaderboardEntry>?> onLoaded
    ) => ReadLeaderboard(new(statisticName, size, IsAroundPlayer: true, isFriend, getAllStatistics), onLoaded);

    public static void UpdatePlayerStatistics(
        string campaignStatisticName,
        int campaignStatisticValue,
        string missionStatisticName,
        int missionStatisticValue,
        Action? onUpdated
    )
    {
        // Both statistics travel in one call, so a single onUpdated covers the campaign and the
        // mission.
        var arguments = new CloudArgsCampaignMissionStatistics(
            campaignStatisticName,
            campaignStatisticValue,
            missionStatisticName,
            missionStatisticValue
        );
        // Without a login nothing is sent and onUpdated is not called; a failed script is not
        // reported to the caller either.
        if (IsLoggedIn)
            RunCloudScript("updatePlayerStatistics", arguments, _ => onUpdated?.Invoke(), null);
    }

    /// <summary>
    /// Unlike UpdatePlayerStatistics, this makes no login check of its own, and it passes an error
    /// callback on.
    /// </summary>
    public static void UpdatePlayerStatisticsWithValidation(
        string statisticName,
        int value,
        Action? onUpdated,
        Action? onError
    ) =>
        RunCloudScript(
            "updatePlayerStatisticsWithValidation",
            new CloudArgsStatistic(statisticName, value),
            _ => onUpdated?.Invoke(),
            onError
        );

    /// <summary>
    /// Asks for one key and picks it out of the answer; a key missing there arrives as null through
    /// onLoaded, not through onError.
    /// </summary>
    private static void ReadTitleData(string key, Action<string?> onLoaded, Action? onError) =>
        SendIfLoggedIn(new GetTitleDataRequest([key]), result => onLoaded(result.Data.GetValueOrDefault(key)), onError);

    private static void ReadLeaderboard(
        GetLeaderboardRequest request,
        Action<IReadOnlyList<LeaderboardEntry>?> onLoaded
    )
    {
        // A friends' board is requested only under a Facebook login: under Native or CustomId the
        // answer is null at once, while the general board goes on to SendIfLoggedIn whatever the
        // login type.
        if (request.IsFriendsOnly && _establishedLoginType.Value != LoginType.Facebook)
            onLoaded(null);
        else
            SendIfLoggedIn(request, result => onLoaded(result.Leaderboard), () => onLoaded(null));
    }
}
