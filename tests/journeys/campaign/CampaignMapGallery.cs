/*
 * Takes pictures of the campaign menu and of the map at three stages of progress, some of them in
 * every language. Blocks given to InEveryLanguage run repeatedly, so each ends on the screen where
 * it began. ShowAfter stages victories and reloads the map to show them, and ShowAGain fills the
 * open leaderboard with made-up rows to display a player's climb.
 */
using static Hexhold.Journeys.CampaignSteps;

namespace Hexhold.Journeys;

/// <summary>The campaigns' menu, and the map at the start, half-way and at the end.</summary>
public sealed class CampaignMapGallery : Gallery
{
    public override string Name => "campaign-lands";

    protected override Action[] Launches => [Show];

    private static void Show()
    {
        MapSteps.StartOnMap();
        OpenMenu();
        InEveryLanguage(() =>
        {
            Shoot("menu-campaigns");
            Click("Campaign1/Start");
            Shoot("campaign-closed");
            Click("PopupBuyCampaign/Close");
            // Goes back to the main menu and in again, which returns to the campaigns' page for
            // the next language.
            Click("Campaigns/Back");
            Shoot("menu-main", 1);
            Click("Main/ShowCampaigns");
            WaitSeconds(0.5f);
        });
        Click("Campaign0/Start");
        WaitForCampaignMap();
        Picture("campaign-start");

        ShowAfter("campaign-half-way", 0, 1, 2, 3, 4);
        ZoomOut();
        Picture("campaign-half-way-whole");
        // Set before missions 5 and 6 are won, which would otherwise bring up the reminder over
        // the map.
        Prefs.SetInt("facebook_reminder", 1);
        ShowAfter("campaign-end", 5, 6, 7, 40, 41);
        ZoomOut();
        InEveryLanguage(() =>
        {
            Shoot("campaign-whole");
            Click("CampaignHud/Leaders");
            Shoot("campaign-scores");
            // Needs the leaderboard to be open, as it replaces the contents of its list.
            ShowAGain();
            Click("PopupRating/Close");
        });
    }

    /// <summary>The player has climbed from 900 points to 12,450, past three rivals.</summary>
    private static void ShowAGain()
    {
        int[] scores = [20_000, 12_450, 9_000, 4_000, 1_000, 800];
        var board = new LeaderboardModel("gain")
        {
            Value =
            [
                .. scores.Select((score, place) => new RatedPlayerModel(place == 1, place, $"Rival {place}", score)),
            ],
        };
        var mission = new MissionModelObject
        {
            battleResult = new(0, 0, true, 3, bestScores: 900, bestPosition: 4, scores[1], TimeSpan.Zero),
        };
        Scenes.Find<RatingPresenter>()!.GlobalRatingScroller.SetContent(board, mission, 0);
        Shoot("campaign-scores-gain");
        // Row 1 is the player's: from position 4 to 1 makes +3 places, and 12,450 - 900 makes
        // +11550 points. Row 2 is a rival and shows no gain.
        Assert.Equal(("+3", false), (TextOf("GlobalList/Row1/Places"), IsShown("GlobalList/Row2/Gain")));
        Assert.Contains("(+11550)", TextOf("GlobalList/Row1/Score"));
    }

    private static void ShowAfter(string picture, params int[] victories)
    {
        StageVictories(victories);
        // The map is loaded anew because the victories are staged behind the back of the one on
        // screen.
        SceneLoader.LoadCampaignMapScene();
        WaitForCampaignMap();
        Picture(picture);
    }
}
