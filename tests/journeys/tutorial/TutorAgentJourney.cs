using static Hexhold.Journeys.MapSteps;
using static Hexhold.Journeys.TutorialSteps;

namespace Hexhold.Journeys;

/// <summary>What steps can do that the present lessons have no use for.</summary>
public sealed class TutorAgentJourney : Journey
{
    public override string Name => "tutorial-agent";

    protected override Action[] Launches => [Play];

    private static void Play()
    {
        StartLessons();
        LearnUntil("210");
        var tutor = Tutor.instance!;
        var (agent, loader) = (tutor.Require<TutorGameAgent>(), TutorSceneLoader.Instance!);
        Assert.All(tutor.AllSteps, step => Assert.True(step.ValidateStepId()));

        var campaign = CoreManager.Instance.UserData.CurrentCampaign;
        campaign?.Abilities[AbilityType.Mercenaries].Value = 0;
        agent.SetOneMercenariesAbilityAvailable();
        Assert.True(campaign is null || campaign.Abilities[AbilityType.Mercenaries].Value == 1);
        agent.SendMessageWithMissionState(999);
        Assert.Contains("Warning: Can't get mission 999", Logged);

        var updates = 0;
        EventDispatcher.Subscribe(EventName.InventoryUpdate, () => updates++);
        tutor.Object.Add(new TutorProvideInventoryItems { Items = [DataManager.CreateItem(ItemIds.Wood)!] }).ProvideItems();
        Assert.Equal(1, updates);

        var row = new TutorSceneLoader.SceneLoadingParams
        {
            ActiveStep = Tutor.activeStep!,
            SceneType = TutorSceneLoader.SceneType.MainMenu,
        };
        loader.sceneLoadingParams.Add(row);
        ExpectError("Not implemented scene loading for type=MainMenu");
        Assert.False(loader.TryLoadRequiredScene());

        // From a battle, as after one that ends in the town.
        Tutor.activeStep!.HideMask();
        BattleSteps.StartBattleNearHome();
        row.SceneType = TutorSceneLoader.SceneType.Town;
        Assert.True(loader.TryLoadRequiredScene());
        WaitUntil(() => Scenes.Find<Town>() is not null && !SceneLoader.IsActiveSplachScreen(), "the town");

        (row.SceneType, row.AutoHideSplashScreen) = (TutorSceneLoader.SceneType.World, true);
        Assert.True(loader.TryLoadRequiredScene());
        WaitUntil(() => Scenes.Find<Town>() is null, "the map");
        WaitForMap();
    }
}
