/*
 * Plays the lessons up to step 210 and from there calls the tutorial's agent, event list and scene
 * loader directly. It is a single launch whose parts build on each other: one loader row is added
 * once and then rewritten for each scene type, and every load starts from the scene that the last
 * one opened. The waits between loads are therefore needed, as the next call would otherwise meet
 * a half-loaded scene.
 */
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

        var progress = CoreManager.Instance.UserData;
        var mercenaries = progress.CurrentCampaign.Abilities[AbilityType.Mercenaries];
        mercenaries.Value = 0;
        // The order counts, as nothing sets the charges back between the rounds: index -1 must
        // leave them at 0, then index 0 must raise them to 1.
        foreach (var (campaignIndex, charges) in (ReadOnlySpan<(int, int)>)[(-1, 0), (0, 1)])
        {
            progress.CurrentCampaignIndex = campaignIndex;
            agent.SetOneMercenariesAbilityAvailable();
            Assert.Equal(charges, (int)mercenaries.Value);
        }
        agent.SendMessageWithMissionState(1);
        Assert.Equal("Mission.1.Lose", TutorEventManager.GetEvent(TutorEventManager.eventCount - 1)?.EventName);

        var updates = 0;
        // Subscribed before the items are given, so the count of 1 shows that one item brings one
        // update.
        InventoryEvents.InventoryUpdate.Subscribe(() => updates++);
        tutor
            .Object.Add(new TutorProvideInventoryItems { Items = [DataManager.CreateItem(ItemIds.Wood)!] })
            .ProvideItems();
        Assert.Equal(1, updates);

        var row = new TutorSceneLoader.SceneLoadingParams
        {
            ActiveStep = Tutor.activeStep!,
            SceneType = TutorSceneLoader.SceneType.MainMenu,
        };
        loader.sceneLoadingParams.Add(row);
        ExpectError("Not implemented scene loading for type=MainMenu");
        Assert.False(loader.TryLoadRequiredScene());

        Tutor.activeStep!.HideMask();
        // The row is already in the loader's list, so changing its type is enough for the next
        // call.
        row.SceneType = TutorSceneLoader.SceneType.CampaignBattle;
        Assert.True(loader.TryLoadRequiredScene());
        WaitUntil(() => BattleSteps.Battle is { isInitialized: true }, "the mission");
        Assert.IsType<CampaignBattleRunner>(BattleSteps.Battle.levelParameters.battleMissionModel.battleRunner);

        PopupManager.CloseAll();
        row.SceneType = TutorSceneLoader.SceneType.Town;
        Assert.True(loader.TryLoadRequiredScene());
        WaitUntil(() => Scenes.Find<Town>() is not null && !SceneLoader.IsActiveSplachScreen(), "the town");

        (row.SceneType, row.AutoHideSplashScreen) = (TutorSceneLoader.SceneType.World, true);
        Assert.True(loader.TryLoadRequiredScene());
        WaitUntil(() => Scenes.Find<Town>() is null, "the map");
        WaitForMap();

        // The first entry with a battle of its own is taken, so the loader's list must hold one.
        var raid = loader.sceneLoadingParams.Find(entry => entry.BattleConfig is not null)!;
        TutorialBattleRunner.Run(raid.BattleConfig!(), raid.CustomBattleScene, switchToTownAfterBattle: true);
        WaitUntil(() => BattleSteps.Battle is { isInitialized: true }, "the raid");
        // Ends the raid as won without playing it; the wait below then checks that the switch to
        // the town was honoured.
        BattleSteps.Battle.levelParameters.battleMissionModel.battleRunner.FinalizeBattle(isVictory: true);
        WaitUntil(
            () => Scenes.Find<Town>() is not null && !SceneLoader.IsActiveSplachScreen(),
            "the town after the raid"
        );
    }
}
