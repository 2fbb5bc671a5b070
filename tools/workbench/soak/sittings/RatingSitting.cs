using static Hexhold.Journeys.MapSteps;
using static Hexhold.Journeys.RatingSteps;
using static Hexhold.Workbench.Hands;

namespace Hexhold.Workbench;

/// <summary>
/// Fights up to a promotion, and the end of the season. The backend books a score at once and outside the journal, so
/// the reward for it must come once whichever of the two saves was the last.
/// </summary>
internal sealed class RatingSitting : Sitting
{
    public override IReadOnlyList<Deed> Deeds { get; } =
    [
        NewGame,
        new("gain land", GainLand, Realm.Reload),
        Fight("win a rating fight", isVictory: true, Leave),
        Fight("win a second", isVictory: true, Leave),
        Fight("lose one", isVictory: false, Leave),
        Fight("win a third", isVictory: true, Leave),
        Fight("win a fourth", isVictory: true, Leave),
        Fight("win the promotion", isVictory: true, ContinueToRating),
        new("take the league's reward", () => Take("UpReward"), Close) { IsOwed = true },
        new("outlive the season", () => Minimise(TimeSpan.FromDays(7.5)), () => OpenRating()),
        new("take the season's reward", () => Take("Season"), Close) { IsOwed = true },
        Fight("win in the new season", isVictory: true, Leave),
    ];

    public override void CatchUp()
    {
        Achievements.Settle();
        if (!Ladder.IsUnlocked())
            return;
        OpenRating();
        Close();
    }

    // No frame passes in here, so it is one action like the others.
    private static void GainLand()
    {
        TakeNearestLand();
        WorldStatic.instance!.SaveAllHexesAndSquadsToStorage();
    }

    private static Deed Fight(string name, bool isVictory, Action aftermath) =>
        new(
            name,
            () =>
            {
                var before = Score;
                OpenRating();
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
