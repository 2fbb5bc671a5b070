/*
 * Takes pictures of the rating screens in every language within one launch. Each pass sets a
 * score, opens the ladder, shows the three reward layouts and then goes through a won fight back
 * to the map, from where the next pass begins. The reward layouts are filled in directly, since a
 * single fight could not bring all of them about.
 */
using static Hexhold.Journeys.RatingSteps;

namespace Hexhold.Journeys;

/// <summary>The screens of rating fights.</summary>
internal sealed class RatingGallery : Gallery
{
    public override string Name => "rating-screens";

    protected override Action[] Launches => [Show];

    private static void Show()
    {
        MapSteps.StartOnMap();
        UnlockRating();
        Shoot("rating-button");
        InEveryLanguage(() =>
        {
            // The score is 0 only before the first fight, so the first language shows the ladder
            // at 475 and later ones show it at 4875.
            ClimbTo(Score == 0 ? 475 : 4875);
            var screen = OpenRating();
            Shoot("rating");
            Click("Rewards/Eye");
            Click("Rewards/Previous");
            Click("Rewards/Previous");
            Shoot("rating-eye", 1.2f);
            ShowRewards(screen);
            ShowAFight();
        });
    }

    private static void ShowRewards(PopupRatingFights screen)
    {
        Show("Season", popup => popup.InitSeasonLayout(1, DataManager.GetLeague(4, 2), screen));
        Show(
            "Down",
            popup => popup.InitLeagueLayout(1, DataManager.GetLeague(6, 1), DataManager.GetLeague(5, 5), screen)
        );
        Show("Up", popup => popup.InitLeagueLayout(1, DataManager.GetLeague(10, 3), null, screen));

        // The layout's name serves twice: as the child that must be found before the picture is
        // taken, and in lower case as part of the picture's name, so "Down" gives
        // rating-reward-down.
        static void Show(string layout, Action<PopupRatingReward> init)
        {
            var popup = PopupManager.ShowPopup<PopupRatingReward>();
            init(popup);
            Find($"PopupRatingReward/{layout}");
            Shoot($"rating-reward-{layout.ToLowerInvariant()}");
            // Closed without delay, so that the next layout's search cannot find the popup before
            // it.
            popup.CloseImmediately();
        }
    }

    private static void ShowAFight()
    {
        Click("PopupRatingFights/Fight");
        Shoot("rating-search", 0.6f);
        Find("PopupRatingMatchMaking/Enemy");
        Shoot("rating-found");
        // The countdown is awaited and photographed before WaitForCountdown, which would let it
        // run out.
        WaitFor<PopupRatingFightCountdown>();
        Shoot("rating-countdown", 1.8f);
        WaitForCountdown();
        Click("ResponsiveUICanvas/Pause");
        Shoot("rating-options");
        Decide(isVictory: true);
        Find("PopupRatingFightEnd/Continue");
        Shoot("rating-end");
        ContinueToRating();
        // Not every win has to bring a promotion, so the popup gets one second to appear and the
        // pass goes on without it.
        if (TryWaitUntil(() => IsShown("PopupRatingReward"), 1))
        {
            Shoot("rating-reward-promotion");
            Collect("UpReward");
        }
        Shoot("rating-move", 1.1f);
        // Closes the ladder, because the next pass opens it from the map again.
        MapSteps.Dismiss(WaitFor<PopupRatingFights>());
    }
}
