/*
 * Runs a named server function for one account and answers in JSON. The public Run parses the
 * arguments, the private one picks the function by name, and the helpers work on the account's
 * statistics and timers or pass rating fights to the ladder. A wait is a timer row: StartWait
 * writes it, and the check functions read it without removing it. Bad arguments and refusals come
 * back as a ScriptError within an ordinary result, which does not roll the transaction back, so a
 * function must make its checks before its first write.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Hexhold.Services;

/// <summary>The server functions of the local backend, run for one account.</summary>
/// <param name="account">The caller's.</param>
/// <param name="ladder">The caller's view of rating fights.</param>
/// <param name="findOwnAccount">Gives another account of the same player, or null for anybody else's.</param>
internal sealed class ServerFunctions(Account account, RatingLadder ladder, Func<string, Account?> findOwnAccount)
{
    public const string AvatarStatistic = "ProfileAvatar";
    public const string FrameStatistic = "ProfileFrame";

    private const int MayEnter = 1;
    /// <summary>
    /// The length of a wait that StartWait begins: 3600 seconds.
    /// </summary>
    private const long Period = TimeSpan.SecondsPerHour;
    /// <summary>
    /// Keeps items apart from other timers: an item named energy is stored as item:energy and
    /// cannot meet the timer energy.
    /// </summary>
    private const string ItemTimer = "item:";

    public ExecuteCloudScriptResult Run(ExecuteCloudScriptRequest call)
    {
        try
        {
            // No parameter counts as an empty object, so a function without arguments works, and
            // one that needs them ends in a KeyNotFoundException.
            using var arguments = JsonDocument.Parse(call.FunctionParameter ?? "{}");
            return new(Run(call.FunctionName, arguments.RootElement)?.ToJsonString());
        }
        catch (Exception e)
            when (e is JsonException or KeyNotFoundException or InvalidOperationException or FormatException)
        {
            // The field for the stack trace carries the function's name.
            return new(null, new ScriptError(e.GetType().Name, call.FunctionName, [e.Message]));
        }
    }

    /// <summary>
    /// An amount is either expected or ready: 3 with 120 seconds left gives expected 3 and ready 0;
    /// with 0 seconds left, expected 0 and ready 3.
    /// </summary>
    private static JsonObject DescribeItem(int amount, long remain) =>
        new()
        {
            ["expected"] = remain > 0 ? amount : 0,
            ["ready"] = remain > 0 ? 0 : amount,
            ["remain"] = remain,
            ["period"] = Period,
        };

    private JsonNode? Run(string function, JsonElement arguments)
    {
        return function switch
        {
            "canEnter2" => new JsonObject { ["datetime"] = Clock.UtcNow.ToString("O"), ["response"] = MayEnter },
            "getTitleDataHash" => TitleData.HashOf(Text("name")),
            "checkFriendsRewards" => new JsonArray(),
            "getProfileAvatarAndFrame" => new JsonObject
            {
                ["avatarId"] = account.GetStatistic(AvatarStatistic),
                ["frameId"] = account.GetStatistic(FrameStatistic),
            },
            "updateProfileAvatarAndFrame" => Store(
                (AvatarStatistic, Number("avatarId")),
                (FrameStatistic, Number("frameId"))
            ),
            "updatePlayerStatistics" => Store(
                (Text("campaignStatisticName"), Number("campaignStatisticValue")),
                (Text("missionStatisticName"), Number("missionStatisticValue"))
            ),
            "updatePlayerStatisticsWithValidation" => Number("value") >= 0
                ? Store((Text("statisticName"), Number("value")))
                : throw new InvalidOperationException("A statistic cannot be negative"),
            "startWaitReward" => StartWait("reward"),
            "checkReward" => CheckWait("reward"),
            "startWaitUnlimEnergy" => StartWait("unlimitedEnergy"),
            "checkUnlimEnergy" => CheckWait("unlimitedEnergy"),
            "startWaitEnergy" => StartWait("energy"),
            "checkEnergy" => CheckEnergy(),
            "startWaitFriendsEnergy" or "startWaitFriendsEnergyFirst" => StartWait("energy:" + Text("friendsId")),
            "startWaitFriendsMissionKey" => StartWait("key:" + Text("friendsId")),
            "startWaitItem2" => StartWait(ItemTimer + Text("name"), Number("count"))["remain"],
            "checkItem2" => CheckItem(Text("name")),
            "checkAllItems" => CheckAllItems(),
            "getRatingFightsSettings" => ladder.DescribeSeason(),
            "registerRatingFight" => ladder.Register(Number("seasonNumber"), Number("enemyScore")),
            "acceptRatingFightResult" => ladder.Accept(
                Text("fightID"),
                arguments.GetProperty("isVictory").GetBoolean()
            ),
            "transferRatingFightsUserData" => TransferRating(Text("sourcePlayFabId")),
            // No timed boss roams, so there is nothing to report or reset.
            "checkBoss" => new JsonObject
            {
                ["name"] = "",
                ["pause"] = 0,
                ["message"] = 0,
                ["active"] = 0,
            },
            "resetBoss" => null,
            _ => throw new KeyNotFoundException($"There is no function {function}"),
        };

        // A missing argument throws, while a JSON null becomes an empty text.
        string Text(string name) => arguments.GetProperty(name).GetString() ?? "";
        // Takes only whole numbers in the range of int; 2.5 throws a FormatException, which Run
        // reports.
        int Number(string name) => arguments.GetProperty(name).GetInt32();
    }

    private JsonNode? TransferRating(string sourceId)
    {
        // Only accounts that have logged in during this run are found, so a player cannot name a
        // stranger's as the source.
        if (findOwnAccount(sourceId) is not { } source)
            throw new InvalidOperationException("The account is not the caller's");
        ladder.TakeOver(source);
        return null;
    }

    private JsonNode? Store(params (string Name, int Value)[] statistics)
    {
        // Looks at all the names before the first write, so one forbidden name refuses the whole
        // batch and no half of it is kept.
        if (Array.Exists(statistics, statistic => statistic.Name == RatingLadder.Name))
            throw new InvalidOperationException("Only fights change the rating");

        foreach (var (name, value) in statistics)
            account.SetStatistic(name, value);
        return null;
    }

    /// <summary>
    /// Starting a running timer again sets it back to the full hour and replaces its amount instead
    /// of adding to it.
    /// </summary>
    private JsonObject StartWait(string timer, int amount = 1)
    {
        account.StartTimer(timer, amount, Period);
        return new JsonObject { ["remain"] = Period };
    }

    /// <summary>
    /// Null means that the timer was never started; a finished one still answers, with remain 0.
    /// </summary>
    private JsonObject? CheckWait(string timer) =>
        account.ReadTimers().TryGetValue(timer, out var state) ? new JsonObject { ["remain"] = state.Remain } : null;

    /// <summary>
    /// The value of received is 0 until the hour is over and then the stored amount, which is 1
    /// here, until the timer is started again.
    /// </summary>
    private JsonObject? CheckEnergy() =>
        account.ReadTimers().TryGetValue("energy", out var state)
            ? new JsonObject
            {
                ["received"] = state.Remain > 0 ? 0 : state.Amount,
                ["remain"] = state.Remain,
                ["period"] = Period,
            }
            : null;

    private JsonObject CheckItem(string name)
    {
        // An item that was never started gives (0, 0), so it is answered with zeros for expected,
        // ready and remain, and not with null.
        var (amount, remain) = account.ReadTimers().GetValueOrDefault(ItemTimer + name);
        return DescribeItem(amount, remain);
    }

    private JsonObject CheckAllItems()
    {
        // Keyed by the bare item name: the timer item:bomb appears as bomb.
        JsonObject items = [];
        foreach (var (name, (amount, remain)) in account.ReadTimers())
            if (name.StartsWith(ItemTimer, StringComparison.Ordinal))
                items[name[ItemTimer.Length..]] = DescribeItem(amount, remain);
        return items;
    }
}
