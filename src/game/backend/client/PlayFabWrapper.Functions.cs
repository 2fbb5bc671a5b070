/*
 * Calls the server's script functions for items, the boss, rewards, energy, friends, profile
 * pictures and rating fights. A public method names the function and its arguments and, where the
 * answer's content matters, a reader that turns the JSON into a typed value. Functions for which
 * an empty answer has a meaning go through RunDirectly, and the others through RunCloudScript.
 * RunTimerFunction, RunRewardFunction and RunFriendsFunction settle for the timers what
 * RunDirectly does with empty and failed answers. The two methods for registering and finishing a
 * rating fight write into the record they are given before they call back.
 */
using System.Text.Json;

namespace Hexhold.Backend;

public static partial class PlayFabWrapper
{
    /// <summary>The remaining time of a timer that is not running.</summary>
    public const long NoTimer = -1;

    /// <summary>
    /// The answer is a bare number, so the reader takes the root element and not a member.
    /// </summary>
    public static void TitleDataHash(string name, Action<long> onSucceeded, Action? onError) =>
        RunCloudScript("getTitleDataHash", new CloudArgsName(name), json => json.GetInt64(), onSucceeded, onError);

    /// <summary>
    /// This answer is a bare number too, unlike those of the timer functions, which carry theirs in
    /// the member "remain".
    /// </summary>
    public static void StartWaitItem2(string name, int count, Action<long> onSucceeded, Action? onError) =>
        RunCloudScript(
            "startWaitItem2",
            new CloudArgsNameCount(name, count),
            json => json.GetInt64(),
            onSucceeded,
            onError
        );

    public static void CheckItem2(string name, Action<PlayFabItem> onSucceeded, Action? onError) =>
        RunCloudScript("checkItem2", new CloudArgsName(name), ReadItem, onSucceeded, onError);

    /// <summary>
    /// The answer is one object with a member for each item, named after the item; an empty object
    /// gives an empty dictionary.
    /// </summary>
    public static void CheckAllItems(Action<Dictionary<string, PlayFabItem>> onSucceeded, Action? onError) =>
        RunCloudScript(
            "checkAllItems",
            null,
            json => json.EnumerateObject().ToDictionary(item => item.Name, item => ReadItem(item.Value)),
            onSucceeded,
            onError
        );

    /// <summary>
    /// The four members are all required: a missing one makes the reader throw, so no partly filled
    /// Boss is passed on.
    /// </summary>
    public static void CheckBoss(int maxCampaign, Action<Boss> onSucceeded, Action? onError) =>
        RunCloudScript(
            "checkBoss",
            new CloudArgsCampaign(maxCampaign),
            json => new Boss(json.Text("name"), json.Int("pause"), json.Long("message"), json.Long("active")),
            onSucceeded,
            onError
        );

    public static void ResetBoss(Action? onSucceeded, Action? onError) =>
        RunCloudScript("resetBoss", null, _ => onSucceeded?.Invoke(), onError);

    /// <summary>
    /// A script that fails leads to onError here; one that ends without an error but returns
    /// nothing gives NoTimer.
    /// </summary>
    public static void StartWaitReward(Action<long>? onStarted, Action? onError) =>
        RunRewardFunction("startWaitReward", onStarted, onError);

    public static void CheckReward(Action<long> onChecked, Action? onError) =>
        RunRewardFunction("checkReward", onChecked, onError);

    /// <summary>
    /// A script that fails without a result reaches onStarted as NoTimer, so onError alone does not
    /// reveal every failure.
    /// </summary>
    public static void StartWaitEnergy(Action<long>? onStarted, Action? onError) =>
        RunTimerFunction("startWaitEnergy", onStarted, onError);

    /// <summary>
    /// Null means that the script returned nothing, which includes a script that failed without a
    /// result.
    /// </summary>
    public static void CheckEnergy(Action<EnergyReward?> onChecked, Action? onError) =>
        RunDirectly(
            "checkEnergy",
            null,
            json => new EnergyReward(json.Int("received"), json.Long("remain"), json.Long("period")),
            null,
            onChecked,
            onError
        );

    public static void StartUnlimEnergy(Action<long>? onStarted, Action? onError) =>
        RunTimerFunction("startWaitUnlimEnergy", onStarted, onError);

    public static void CheckUnlimEnergyEnd(Action<long> onChecked, Action? onError) =>
        RunTimerFunction("checkUnlimEnergy", onChecked, onError);

    public static void StartWaitFriendsEnergy(string friendsPlayFabId, Action<long>? onStarted) =>
        RunFriendsFunction("startWaitFriendsEnergy", friendsPlayFabId, onStarted);

    public static void StartWaitFriendsEnergyFirst(string friendsPlayFabId, Action<long>? onStarted) =>
        RunFriendsFunction("startWaitFriendsEnergyFirst", friendsPlayFabId, onStarted);

    public static void StartWaitFriendsMissionKey(string friendsPlayFabId, Action<long>? onStarted) =>
        RunFriendsFunction("startWaitFriendsMissionKey", friendsPlayFabId, onStarted);

    /// <summary>
    /// Null stands for a script that returned nothing. Without a login onLoaded is not called at
    /// all, because no error callback is given; PlayFabFriendsCache keeps its old list in both
    /// cases.
    /// </summary>
    public static void CheckFriendsRewards(Action<List<FriendsRewards>?> onLoaded) =>
        RunDirectly(
            "checkFriendsRewards",
            null,
            json => json.EnumerateArray().Select(ReadFriend).ToList(),
            null,
            onLoaded,
            null
        );

    /// <summary>The ids are the server's, counted from 0.</summary>
    public static void UpdateProfileAvatarAndFrame(int avatarId, int frameId, Action? onUpdated, Action? onError) =>
        RunCloudScript(
            "updateProfileAvatarAndFrame",
            new CloudArgsAvatarFrame(avatarId, frameId),
            _ => onUpdated?.Invoke(),
            onError
        );

    /// <inheritdoc cref="UpdateProfileAvatarAndFrame"/>
    public static void GetProfileAvatarAndFrame(Action<(int avatarId, int frameId)>? onResult, Action? onError) =>
        RunCloudScript(
            "getProfileAvatarAndFrame",
            null,
            json => (json.Int("avatarId"), json.Int("frameId")),
            onResult,
            onError
        );

    public static void GetRatingFightsSettings(Action<RatingFightsServerSettings>? onLoaded, Action? onError) =>
        RunCloudScript("getRatingFightsSettings", null, ReadSeason, onLoaded, onError);

    /// <summary>Registers a fight, and writes its id and the cost of a defeat into the record.</summary>
    public static void RegisterRatingFight(RatingFightRegisterData registerData, Action? onSuccess, Action? onError) =>
        RunCloudScript(
            "registerRatingFight",
            new CloudArgsRatingFightRegister(registerData.seasonNumber, registerData.enemyScore),
            json =>
                (
                    json.Text("fightID"),
                    json.Int("playerScoreWhenPlayerDefeated"),
                    json.Int("enemyScoreWhenPlayerDefeated")
                ),
            answer =>
            {
                (
                    registerData.fightID,
                    registerData.playerScoreWhenPlayerDefeated,
                    registerData.enemyScoreWhenPlayerDefeated
                ) = answer;
                // The three fields are set by now, so the callback can use them. They were read
                // together before any was assigned, so an answer lacking one leaves the record
                // unchanged.
                onSuccess?.Invoke();
            },
            onError
        );

    /// <summary>Sends a fight's result, and writes the new scores or the refusal into the record.</summary>
    public static void SendRatingFightResult(RatingFightResultData fightResult, Action? onResponse, Action? onError)
    {
        var fight = fightResult.registerData;
        var arguments = new CloudArgsRatingFightResult(
            fightResult.isVictory,
            fight.seasonNumber,
            fight.enemyScore,
            fight.fightID
        );
        // A refusal by the server is a response as well: it is stored as errorCode and announced
        // through onResponse, so the callback must look at errorCode before it uses the scores.
        RunCloudScript(
            "acceptRatingFightResult",
            arguments,
            Read,
            errorCode =>
            {
                fightResult.errorCode = errorCode;
                onResponse?.Invoke();
            },
            onError
        );

        // Returns the refusal as a code, and writes the scores into fightResult as a side effect.
        RatingFightResultData.ErrorCode Read(JsonElement json)
        {
            // Refusals are looked for before the scores, because Int throws on a missing member
            // and would turn a refusal without scores into an unreadable answer.
            if (json.Has("errorSeasonIsClosed"))
                return RatingFightResultData.ErrorCode.SeasonIsClosed;
            if (json.Has("errorWrongFightID"))
                return RatingFightResultData.ErrorCode.WrongFightID;
            (fightResult.resultPlayerScore, fightResult.resultEnemyScore) = (
                json.Int("playerScore"),
                json.Int("enemyScore")
            );
            // Both scores were read before either was assigned, so an answer lacking one does not
            // leave the record half updated.
            return RatingFightResultData.ErrorCode.NoError;
        }
    }

    /// <summary>
    /// Any result of the script counts as success, and its content is ignored.
    /// </summary>
    public static void TransferRatingFightsUserData(string sourcePlayFabId, Action<bool> onCompleted) =>
        RunCloudScript(
            "transferRatingFightsUserData",
            new CloudArgsSourcePlayer(sourcePlayFabId),
            _ => onCompleted(true),
            () => onCompleted(false)
        );

    /// <summary>
    /// Leaves isFailureAnAnswer at true, so a failed script without a result is heard as NoTimer,
    /// just like a timer that is not running.
    /// </summary>
    private static void RunTimerFunction(string function, Action<long>? onRemain, Action? onError) =>
        RunDirectly(function, null, ReadRemain, NoTimer, onRemain, onError);

    /// <summary>Whoever hears "no timer" here starts a new wait, so a failed script must not pass for that.</summary>
    private static void RunRewardFunction(string function, Action<long>? onRemain, Action? onError) =>
        RunDirectly(function, null, ReadRemain, NoTimer, onRemain, onError, isFailureAnAnswer: false);

    private static void RunFriendsFunction(string function, string friendId, Action<long>? onStarted)
    {
        // Checked here because RunDirectly reports a missing login through onError, which is null
        // for these functions; onStarted would then hear nothing.
        if (IsLoggedIn)
            RunDirectly(function, new CloudArgsFriendsId(friendId), ReadRemain, NoTimer, onStarted, null);
        else
            onStarted?.Invoke(NoTimer);
    }

    /// <summary>Runs a function for which returning nothing, or failing, is an answer like any other.</summary>
    private static void RunDirectly<T>(
        string function,
        object? parameters,
        Func<JsonElement, T> read,
        T whenNothing,
        Action<T>? onAnswer,
        Action? onError,
        bool isFailureAnAnswer = true
    )
    {
        // A missing login is reported before this method returns, without calling the server.
        if (!IsLoggedIn)
        {
            onError?.Invoke();
            return;
        }
        ExecuteCloudScript(
            function,
            parameters,
            result =>
            {
                // The order decides what a failed script means. When checkUnlimEnergy fails
                // without a result, the first test is passed by and the caller hears -1; when
                // checkReward fails, the first test sends it to onError. A result that is present
                // goes to the reader even if an error came with it, provided that failure is an
                // answer.
                if (result.Error != null && !isFailureAnAnswer)
                    onError?.Invoke();
                else if (result.FunctionResult is null)
                    onAnswer?.Invoke(whenNothing);
                else
                    ReadAnswer(result.FunctionResult, read, onAnswer, onError);
            },
            onError
        );
    }

    /// <summary>
    /// A result without "remain" throws instead of passing for NoTimer.
    /// </summary>
    private static long ReadRemain(JsonElement json) => json.Long("remain");

    /// <summary>
    /// Shared by CheckItem2, where the item is the whole answer, and CheckAllItems, where it is one
    /// member's value.
    /// </summary>
    private static PlayFabItem ReadItem(JsonElement json) =>
        new(json.Int("expected"), json.Int("ready"), json.Long("remain"), json.Long("period"));

    /// <summary>
    /// Only the name and the picture may be absent, giving "" and null. Any other missing member
    /// throws, and since the list is built in one go, that one friend makes the whole answer
    /// unreadable.
    /// </summary>
    private static FriendsRewards ReadFriend(JsonElement json) =>
        new(
            json.Text("PlayFabId"),
            json.OptionalText("DisplayName") ?? "",
            json.OptionalText("AvatarUrl"),
            json.GetProperty("IsDead").GetBoolean(),
            json.Long("EnergyTimeRemain"),
            json.Long("MissionKeyTimeRemain")
        );

    /// <summary>
    /// The times are converted to UTC, so the season's bounds can be compared directly with
    /// nowTime, which comes in the same answer.
    /// </summary>
    private static RatingFightsServerSettings ReadSeason(JsonElement json) =>
        new(
            json.Int("seasonNumber"),
            json.UtcTime("seasonStartTime"),
            json.UtcTime("seasonEndTime"),
            json.Int("minutesToAcceptFightResult"),
            json.Int("minutesFromEndToNextSeason"),
            json.Int("scoreDecreaseThreshold"),
            json.UtcTime("nowTime")
        );
}
