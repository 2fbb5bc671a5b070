/*
 * Connects the player's scores, the cached models and the backend's statistics. SendStatisticData
 * and the getters build statistic names from the same constants, so the scores sent are the ones
 * the boards rank. Each getter picks the model for all players or for friends, takes the player's
 * score and returns the observable of a new LeaderboardBuilder, which downloads once it is
 * subscribed to. Mission getters let the caller force a read of the cached file, while campaign
 * getters do not.
 */
namespace Hexhold.Campaigns;

/// <summary>Sends the player's campaign scores, and hands out the boards of each campaign and mission.</summary>
public sealed class LeaderboardsManager(
    UserDataModel userDataModel,
    ProfileModel profile,
    LeaderboardsCacheManager cachesManager
)
{
    public const string ScoresStr = "Score";
    public const string MissionScoresStr = "MissionScore";

    /// <summary>The manager of the present login; without one, that is logged as an error.</summary>
    public static LeaderboardsManager? Require()
    {
        // Looked up anew at each call. The error is only logged, so callers must still handle
        // null.
        var manager = CoreManager.Instance.ServerManager.LeaderboardsManager;
        if (manager is null)
            Log.Error("LeaderboardsManager not initialized");
        return manager;
    }

    /// <summary>
    /// Reads both scores from the user data at the call, so a new result must be stored there
    /// first.
    /// </summary>
    public void SendStatisticData(int campaignIndex, int missionIndex) =>
        PlayFabWrapper.UpdatePlayerStatistics(
            ScoresStr + campaignIndex,
            userDataModel.Campaigns[campaignIndex].ScoresAll,
            NameOf(campaignIndex, missionIndex),
            ScoreOf(campaignIndex, missionIndex),
            () => Log.Info("[Leaderboards] UpdatePlayerStatisticsResult ok")
        );

    public Observable<LeaderboardBuilder.Result> GetMainLeaderboard(int campaignIndex) =>
        OfCampaign(campaignIndex, isFriend: false);

    public Observable<LeaderboardBuilder.Result> GetMainFriendsLeaderboard(int campaignIndex) =>
        OfCampaign(campaignIndex, isFriend: true);

    public Observable<LeaderboardBuilder.Result> GetMissionLeaderboard(
        int campaignIndex,
        int missionIndex,
        bool forcedLoading
    ) => OfMission(campaignIndex, missionIndex, isFriend: false, forcedLoading);

    public Observable<LeaderboardBuilder.Result> GetMissionFriendsLeaderboard(
        int campaignIndex,
        int missionIndex,
        bool forcedLoading
    ) => OfMission(campaignIndex, missionIndex, isFriend: true, forcedLoading);

    /// <summary>
    /// The numbers follow each other directly: campaign 0 and mission 3 give "MissionScore03".
    /// </summary>
    private static string NameOf(int campaign, int mission) => $"{MissionScoresStr}{campaign}{mission}";

    private int ScoreOf(int campaign, int mission) => userDataModel.Campaigns[campaign][mission].Scores.Value;

    private Observable<LeaderboardBuilder.Result> OfCampaign(int campaign, bool isFriend)
    {
        var model = (isFriend ? cachesManager.MainFriends : cachesManager.Main)[campaign];
        // Taken when the getter is called, not at subscription, so a later change of score needs a
        // new observable to place the player rightly.
        var score = userDataModel.Campaigns[campaign].ScoresAll;
        return new LeaderboardBuilder(ScoresStr + campaign, isFriend, model, profile, score).LeaderboardObservable(
            false
        );
    }

    private Observable<LeaderboardBuilder.Result> OfMission(
        int campaign,
        int mission,
        bool isFriend,
        bool forcedLoading
    )
    {
        var model = (isFriend ? cachesManager.MissionFriends : cachesManager.Mission)[campaign][mission];
        var builder = new LeaderboardBuilder(
            NameOf(campaign, mission),
            isFriend,
            model,
            profile,
            ScoreOf(campaign, mission)
        );
        return builder.LeaderboardObservable(forcedLoading);
    }
}
