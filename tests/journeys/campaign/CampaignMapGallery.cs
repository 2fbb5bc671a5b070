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
        Prefs.SetInt("facebook_reminder", 1);
        ShowAfter("campaign-end", 5, 6, 7, 40, 41);
        ZoomOut();
        InEveryLanguage(() =>
        {
            Shoot("campaign-whole");
            Click("CampaignHud/Leaders");
            Shoot("campaign-scores");
            Click("PopupRating/Close");
        });
    }

    private static void ShowAfter(string picture, params int[] victories)
    {
        StageVictories(victories);
        SceneLoader.LoadCampaignMapScene();
        WaitForCampaignMap();
        Picture(picture);
    }
}
