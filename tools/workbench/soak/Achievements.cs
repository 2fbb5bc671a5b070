using Hexhold.Journeys;
using static Hexhold.Workbench.Hands;

namespace Hexhold.Workbench;

/// <summary>What the player has gained besides land and goods: in the shop, the tasks, the campaign and the rating.</summary>
internal static class Achievements
{
    private const string ScoreFact = "rating: score ";

    private static UserDataService Saved => CoreManager.Instance.UserData;

    /// <summary>Nothing that the game draws by chance is among them, since another start draws otherwise.</summary>
    public static IEnumerable<string> Describe() =>
        [.. Purchases(), .. Tasks(), .. Campaign(), .. Rating(), .. Profile()];

    /// <summary>Lets the backend answer and the tasks notice what has been done.</summary>
    public static void Settle()
    {
        WaitUntil(
            () => RatingSteps.Ladder is { hasPlayerValuesFromServer: true, leaderboard.isDownloading: false },
            "the rating"
        );

        // One round starts the ladder's next task, and the other finds it done.
        for (var round = 0; round < 2; round++)
        {
            ShopSteps.Tasks.ForceUpdateState();
            WaitFrames();
        }
    }

    /// <summary>The description of a realm that differs only in its rating.</summary>
    public static string[] WithScore(string[] realm, int score) =>
        Array.ConvertAll(
            realm,
            fact => fact.StartsWith(ScoreFact, StringComparison.Ordinal) ? ScoreFact + score : fact
        );

    private static IEnumerable<string> Purchases() =>
        from offer in DataManager.DataSettings.shopItems
        where Saved.Shop.GetItemProgress(offer.ID).isPurchasedEver
        select $"shop: offer {offer.ID} is bought";

    private static IEnumerable<string> Tasks()
    {
        var record = ShopSteps.TaskRecord;
        yield return $"tasks: {record.numSlots} slots";
        yield return $"tasks: {record.numCompletedChestTasks} towards the chest, opened {record.isChestRewardTaken}";
        foreach (var task in record.tasks)
        {
            if (task.usageCount > 0)
                yield return $"tasks: {task.id} was rewarded {task.usageCount} times";
            if (task.state is TaskState.Running or TaskState.Rewarding && task.task!.category!.isSortedPool)
                yield return $"tasks: {task.id} is {task.state} at {task.currentValue}";
        }
    }

    private static IEnumerable<string> Campaign()
    {
        foreach (var (index, mission) in Saved.CurrentCampaign.Missions.Index())
        {
            if (CompletedDialogsStorage.IsCompleted(CampaignTable.CampaignIndex, index))
                yield return $"campaign: the dialog of mission {index} is heard";
            if (mission.IsVictory.Value)
                yield return $"campaign: mission {index} is won, {mission.Crowns.Value} crowns, score {mission.Scores.Value}";
        }
        foreach (var feature in Saved.Model.UnlockableFeatures)
            yield return $"campaign: {feature.Id} unlocked {feature.IsUnlocked}, accepted {feature.IsAccepted}";
    }

    private static IEnumerable<string> Rating()
    {
        yield return ScoreFact + RatingSteps.Score;
        for (var season = 1; Saved.RatingFights.IsSeasonRewardGiven(season); season++)
            yield return $"rating: season {season} is rewarded";
    }

    private static IEnumerable<string> Profile()
    {
        var profile = CoreManager.Instance.ServerManager.ProfileController;
        yield return $"profile: avatar {profile.Model.AvatarId.Value}, frame {profile.Model.FrameId.Value}";
        if (profile.IsUsernameCustom)
            yield return $"profile: called {profile.Model.Username.Value}";
    }
}
