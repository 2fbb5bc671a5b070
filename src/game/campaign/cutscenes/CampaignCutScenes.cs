namespace Hexhold.Campaigns;

/// <summary>The scenes that open and end the campaign's story.</summary>
public static class CampaignCutScenes
{
    public const string Opening = "CampaignOpening";
    public const string Ending = "CampaignEnding";

    private const int PageCount = 3;

    public static void Register()
    {
        Scenes.Register(Opening, scene => scene.Add(StoryPages.Build<StoryPages>(Opening, "opening", PageCount)));
        Scenes.Register(Ending, scene => scene.Add(BuildEnding()));
    }

    /// <summary>
    /// Loads the map, by way of the ending if the finale is won and that was not seen. So it is not lost to a player
    /// who replays the finale first, or closes the game over its loot.
    /// </summary>
    public static void GoToMap()
    {
        var finale = DataManager.campaign.Find(CampaignTable.CampaignIndex, CampaignTable.FinaleIndex);
        CutScene.PlayCutSceneIfNeeded(
            finale is { Model.isWin: true } ? Ending : null,
            SceneLoader.LoadCampaignMapScene
        );
    }

    /// <summary>The warlord surrenders at the gates, over the first picture.</summary>
    private static StoryPages BuildEnding()
    {
        var story = StoryPages.Build<StoryPages>(Ending, "ending", PageCount);
        var surrender = story.Object.Add(
            new RunDialogPlayer
            {
                _playerTemplate = DialogPlayer.Template,
                _campaignIndex = CampaignTable.CampaignIndex,
                _missionIndex = CampaignTable.FinaleIndex,
                _subDialogNumber = 1,
                _skipInitialDelay = true,
                _onRunFail = story.Resume,
                _onDialogCompleted = story.Resume,
            }
        );
        story.Interlude = surrender.Run;
        return story;
    }
}
