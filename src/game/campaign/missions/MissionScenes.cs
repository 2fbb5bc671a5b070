/*
 * Registers a battle scene for each mission of the campaign and adds the mission's own interface
 * to it. Register hands Furnish to BattleScenes as a callback that takes the scene and its
 * BattleManager. Furnish lays a second canvas over the battle, and connects the dialogs, the goal
 * button, the win and lose banners and the end screens to that manager.
 */
namespace Hexhold.Campaigns;

/// <summary>Gives each mission its scene: its authored battle, with the dialog before it and the banner after it.</summary>
public static class MissionScenes
{
    /// <summary>Just over the battle's own interface.</summary>
    private const int CanvasOrder = 1002;

    /// <summary>The banner's window moves itself down by this much as it is shown.</summary>
    private const float BannerLift = 200;

    public static void Register(CampaignTable campaign)
    {
        foreach (var mission in campaign.Missions)
            BattleScenes.Register(mission.Design.sceneName, mission.Battle, Furnish);
        CampaignCutScenes.Register();
    }

    private static void Furnish(Scene scene, BattleManager manager)
    {
        // Borrows the camera of the battle's own interface, so both canvases are drawn through the
        // same one and the sorting order can place this one above.
        var canvas = Canvas.Build("Mission", manager.uIController.Object.Require<Canvas>().Camera, CanvasOrder);
        canvas.SortingLayer = SortingLayer.UI;
        var dialogs = manager.Object.Add(
            new DialogController
            {
                _battleManager = manager,
                _pauseController = manager._battlePauseController,
                _playerTemplate = DialogPlayer.Template,
                _buttonShowDelay = 0.5f,
                _buttonLifeTime = 10,
            }
        );
        // Set only now because button and dialogs need each other: the button's click handler is a
        // method of the dialogs, which must exist first. The button starts hidden.
        dialogs._buttonSceneObject = canvas
            .Rect.AddRoundButton(
                "Goal",
                "icons/question",
                dialogs.OnStartButtonClicked,
                88,
                UIColor.Orange,
                "Battle.Goal"
            )
            .Anchor(Align.TopRight)
            .Pivoted(0.5f, 0.5f)
            .At(-90, -180)
            .Hidden()
            .Object;
        manager._battleStatusController.fxWindow = AddBanners(canvas.Rect);
        canvas.Object.Add<BattleEndScreens>();
        scene.Add(canvas.Object);
    }

    private static FXWindow AddBanners(RectObject canvas)
    {
        // Starts 200 too high to make up for the window's own move: 200 up, then 200 down, ends at
        // 0. Change BannerLift only together with that move.
        var root = canvas.AddRect(nameof(FXWindow)).Sized(Screen.Width, Screen.Height).At(0, BannerLift).Hidden();
        var veil = root.AddImage("Skip", "ui/white").Tinted(Theme.Navy.WithAlpha(0.45f)).Stretch().Rect;
        // Built ahead of the window because it is used twice there: as the defeat banner and as
        // the object that carries the PopupBattleLose.
        var lose = AddBanner(root, "Defeat", UIColor.Red, Theme.Navy.WithAlpha(0.6f));
        return root.Add(
            new FXWindow
            {
                _skipButton = veil.Solid().Add<Button>(),
                _fxWin = AddBanner(root, "Victory", UIColor.Blue, Theme.Gold.WithAlpha(0.75f)),
                _fxLose = lose,
                _popupLose = lose.Add<PopupBattleLose>(),
            }
        );
    }

    private static RectObject AddBanner(RectObject window, string outcome, UIColor color, Color light)
    {
        var panel = window.AddRect(outcome).Sized(0, 0).At(0, -240);
        PopupBattleFinish.AddBanner(panel, outcome, color, light, static () => { });
        return panel;
    }
}
