/*
 * Takes pictures of the campaign's screens: a chest over a tower, the missions' popups, features
 * and dialogs, the cut-scenes, and what follows a battle. Popups are mostly opened straight from
 * the data, without a walk over the map, and the story and the ends are repeated in every
 * language. ShowEnd leaves its last popup open, so ShowEnd and ShowOlderInfo both begin by closing
 * what is there. ShowOlderInfo also needs the battle that ShowEnd has just decided.
 */
using static Hexhold.Journeys.MissionSteps;

namespace Hexhold.Journeys;

/// <summary>The campaign's story, the popups about missions and features, and the screens after a battle.</summary>
public sealed class MissionGallery : Gallery
{
    public override string Name => "missions";

    protected override Action[] Launches => [ShowTheChest, ShowTheStory, ShowTheEnds];

    private static void ShowTheStory()
    {
        MapSteps.StartOnMap();
        InEveryLanguage(() =>
        {
            DataManager.campaign.Missions.ForEach(ShowMission);
            ShowCutScene(CampaignCutScenes.Opening);
            ShowCutScene(CampaignCutScenes.Ending);
        });
    }

    private static void ShowMission(CampaignMission mission)
    {
        var info = PopupManager.ShowPopup<PopupBattleInfo>();
        var userData = CoreManager.Instance.UserData;
        info.Init(
            userData,
            null,
            mission.Design.spriteBattle,
            mission.Model,
            mission.Index,
            mission.Number,
            null,
            false
        );
        Shoot($"mission-{mission.Index}", 0.5f);
        // One mission is enough to check that the scores and the story take turns: FillRating
        // hides the story and ResetRating brings it back.
        if (mission.Index == 0)
        {
            var presenter = WaitFor<PopupBattlePresenter>();
            presenter.FillRating(mission.Index);
            Shoot("mission-scores");
            Assert.False(IsShown("PopupBattleInfo/Content/Story"));
            presenter.ResetRating();
            Assert.True(IsShown("PopupBattleInfo/Content/Story"));
        }
        info.CloseImmediately();

        if (Features.GetFeature(mission.Feature) is { } feature)
        {
            // Gives the gallery both kinds of picture: the features of missions 0 and 2 are
            // unlocked here first, those of 1 and 3 are shown as they are.
            if (mission.Index % 2 == 0)
                feature.Unlock();
            var popup = PopupManager.ShowPopup<PopupUnlockableFeature>();
            popup.Init(feature);
            Shoot($"feature-{feature.Id}", 0.5f);
            popup.CloseImmediately();
        }

        var dialog = DialogPlayer.Template.Instantiate();
        // ReadDialog goes on until the player is gone, so the dialog is given its own
        // DestroyDialog to call at the end.
        dialog.Show(CampaignTable.CampaignIndex, mission.Index, dialog.DestroyDialog, skipInitialDelay: true, 0);
        ReadDialog(speech => Shoot($"dialog-{mission.Index}-{speech}", 0));
    }

    private static void ShowCutScene(string name)
    {
        SceneLoader.LoadCutScene(name);
        WaitUntil(() => Scenes.ActiveName == name, name);
        for (var page = 1; page <= 3; page++)
        {
            Shoot($"{name}-{page}", 3);
            Click("Story/Pages");
            // The ending has a dialog after its first page, which must be read before the second
            // page can be shot.
            if (name == CampaignCutScenes.Ending && page == 1)
                ReadDialog(speech => Shoot($"{name}-dialog-{speech}", 0));
        }
    }

    private static void ShowTheEnds()
    {
        MapSteps.StartOnMap();
        Run(3);
        // Begin would go through the speeches and the goal without a picture, so the same steps
        // are taken here one by one.
        ReadDialog(speech => Shoot($"battle-dialog-{speech}", 0));
        Shoot("goal");
        Click("PopupForces/Fight");
        Shoot("goal-button", 2);
        InEveryLanguage(() =>
        {
            // English shows the end of mission 3 and other languages that of the finale, so both
            // are covered without running each twice.
            ShowEnd("victory", Texts.Language == "en" ? 3 : CampaignTable.FinaleIndex, isVictory: true);
            ShowOlderInfo();
            ShowEnd("defeat", 0, isVictory: false);
        });
        // Set after the loop, so that the pictures in every language are taken before it.
        GameManager.User.vip = true;
        ShowEnd("vip", 8, isVictory: true);
    }

    /// <summary>
    /// The banner and the cards are left to play instead of being skipped, because the pictures are
    /// taken midway: 1.2 seconds into the banner and 1.1 into the dealing. The loot and the figures
    /// are shot once their Continue button is found.
    /// </summary>
    private static void ShowEnd(string name, int index, bool isVictory)
    {
        PopupManager.CloseAll();
        Run(index);
        Begin();
        Decide(isVictory, score: 452);
        Shoot($"{name}-banner", 1.2f);
        WaitFor<PopupBattleEndLoot>();
        Shoot($"{name}-dealing", 1.1f);
        Find("PopupBattleEndLoot/Continue");
        Shoot($"{name}-loot");
        Click("PopupBattleEndLoot/Continue");
        Find("PopupBattleEndInfo/Continue");
        Shoot($"{name}-info");
        Click("PopupBattleEndInfo/Continue");
        Shoot($"{name}-scores", 1.5f);
    }

    private static void ShowTheChest()
    {
        MapSteps.StartOnMap();
        CampaignSteps.OpenCampaign();
        var tower = CampaignSteps.Tower(1);
        // Placed under the same parent as the feature's icon, so it is laid out on the map's own
        // canvas.
        var chest = UIChestBonus.Template.Instantiate(WaitFor<UIUnlockableFeature>().Object.Parent);
        chest.Init(tower, CampaignSteps.CampaignCamera, isCollectBonus: false);
        chest.textGolds.label.Text = "150";
        Shoot("chest");
        var top = CampaignSteps.CampaignCamera.WorldToScreenPoint(tower.missionPresenter.towerTopPivot.Position).XY;
        // The chest must sit within one unit of the point where the tower's top appears on the
        // screen.
        Assert.InRange(Vector2.Distance(top, chest.Rect.ScreenRect.Center), 0, 1);
    }

    private static void ShowOlderInfo()
    {
        PopupManager.CloseAll();
        var model = BattleSteps.Battle.levelParameters.battleMissionModel;
        // ShowEnd scored 452, so a best of 472 makes the gain come out as "+0".
        model.mission!.battleResult!.bestScores = 472;
        var info = BattleEndInfoController.Template.Instantiate(Find("Mission"));
        info.Init(model, []);
        info.StartRoutine(info.AnimateCrowns(2, info.crownDelay));
        // Half a second is the time allowed for both crowns to appear.
        WaitSeconds(0.5f);
        Assert.Equal(2, FindAll("BattleEndInfo/Crown").Count());
        info.Object.Require<BattleEndInfoView>().SetModel(info.finalModel);
        Assert.Equal("+0", TextOf("BattleEndInfo/Score/Gain"));
        Shoot("older-info");
    }
}
