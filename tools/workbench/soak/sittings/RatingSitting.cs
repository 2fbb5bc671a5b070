using static Hexhold.Journeys.MapSteps;
using static Hexhold.Journeys.RatingSteps;
using static Hexhold.Workbench.Hands;

namespace Hexhold.Workbench;

/// <summary>Fights about a promotion, and the end of the season. The reward for each must come exactly once.</summary>
internal sealed class RatingSitting : Sitting
{
    public override IReadOnlyList<Deed> Deeds { get; } =
    [
        NewGame,
        new("climb to the top of the division", Climb, Realm.Reload) { IsShortcut = true },
        Fight("win the promotion", isVictory: true, ContinueToRating),
        new("take the league's reward", () => Take("UpReward"), Close) { IsOwed = true },
        Fight("fall back", isVictory: false, Leave),
        Fight("rise again", isVictory: true, Leave),
        new("outlive the season", () => Minimise(TimeSpan.FromDays(7.5)), Open),
        new("take the season's reward", () => Take("Season"), Close) { IsOwed = true },
    ];

    public override void CatchUp()
    {
        if (!Ladder.IsUnlocked())
            return;
        Open();
        Close();
    }

    private static void Climb()
    {
        // A kill just after the deed before must not fall into this one.
        WaitFrames(2);
        UnlockRating();

        // From here any win promotes.
        ClimbTo(80, opponentsLead: 40);
    }

    /// <summary>Part of a season's reward is drawn by chance, so every run is left only one thing to draw.</summary>
    private static void Open()
    {
        Achievements.Settle();
        var pool = DataManager.ratingFightSettings._seasonRandomRewards;
        pool.RemoveRange(1, pool.Count - 1);
        OpenRating();
    }

    private static Deed Fight(string name, bool isVictory, Action aftermath) =>
        new(
            name,
            () =>
            {
                var before = Score;
                Open();
                StartFight();
                Decide(isVictory);
                WaitUntil(() => Score != before, "the new score");
            },
            aftermath
        )
        {
            ForfeitScore = () =>
                ((RatingFightRunner)Journeys.BattleSteps.Battle.levelParameters.battleMissionModel.battleRunner)
                    ._ratingFightRegisterData
                    .playerScoreWhenPlayerDefeated,
        };

    private static void Take(string layout) => Click($"PopupRatingReward/{layout}/Collect");

    private static void Leave()
    {
        ContinueToRating();
        Close();
    }

    /// <summary>Leaves the rating screen, with whatever rewards it shows first.</summary>
    private static void Close()
    {
        while (TryWaitUntil(() => IsShown("PopupRatingReward"), 0.5f))
        {
            // One that has been taken is still flying away.
            if (!TryWaitUntil(() => !IsShown("PopupRatingReward"), 2))
                Click("PopupRatingReward/Collect");
        }
        Dismiss(WaitFor<PopupRatingFights>());
        WaitForMap();
    }
}
