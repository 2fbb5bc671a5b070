/*
 * Assembles the battle HUD in code: Build makes the canvases under one root, puts the
 * BattleUIController on the main one, and has the helper methods add counters and the ability bar
 * to it. The controller is the hub, since the widgets it later updates are stored in its fields as
 * they are built. Its Init reads those fields, so Build has to finish before Init is called. The
 * returned record hands the caller both the root and the controller.
 */
namespace Hexhold.BattleInterface;

/// <summary>The interface of a battle scene: its canvases and everything on them.</summary>
public sealed record BattleInterfaceLayout(SceneObject Root, BattleUIController Controller)
{
    /// <summary>
    /// Builds the interface, detached, for the scene to add. Its canvases are drawn by the scene's camera.
    /// </summary>
    public static BattleInterfaceLayout Build(Camera camera, ReactiveInput input, Action onPause)
    {
        var root = new SceneObject("BattleInterface");

        // The canvases share the camera, sorting layer and tag, and differ only in name and order.
        RectObject AddCanvas(string name, int order)
        {
            var canvas = Canvas.Build(name, camera, order);
            canvas.SortingLayer = SortingLayer.UI;
            canvas.Object.Tag = Tutor.CanvasRootTag;
            canvas.Object.SetParent(root);
            return canvas.Rect;
        }

        var squadFlags = AddCanvas("SquadUI", -3);
        AddCanvas("BossUICanvas", -2);
        AddCanvas("DamageUI", 500);
        var hud = AddCanvas("ResponsiveUICanvas", 1000);
        AddCanvas("HUDBattle", 1001).Add<HUDBattle>();

        hud.AddRect("WaveIndicators").Stretch().Add<WaveSpawnPointManager>();
        // Made before the counters and the ability bar, because those write into its fields and
        // the recall button takes its click handler.
        var controller = hud.Add(new BattleUIController { rootSquadUI = squadFlags });
        AddCounters(hud, controller);
        controller.unitsRatioUiController = UnitsRatioUIController.AddTo(hud);
        controller.buildInfo = UIBuildInfo.AddTo(hud);
        controller._staminaController = StaminaIndicatorController.AddTo(hud);
        hud.AddRoundButton("Pause", "icons/pause", onPause, 88f).Anchor(Align.TopRight).At(-22f, -16f);
        SlowdownButton.AddTo(hud).Anchor(Align.TopRight).At(-122f, -22f);
        controller._briefing = BattleBriefing.AddTo(hud);
        PocketSquadsController.AddTo(hud);
        AddAbilityBar(hud, input, controller);
        return new(root, controller);
    }

    private static void AddCounters(RectObject hud, BattleUIController controller)
    {
        // A group without size, so its children are placed from a single point: a counter at -22
        // inside it lies 94 below the top edge. BattleUIController.Init shows the group in
        // campaigns only.
        var campaign = hud.AddRect("CampaignCounters").Sized(0f, 0f).Anchor(Align.TopLeft).At(0f, -72f).Hidden();

        static NumberTextTweener AddCounter(RectObject parent, string name, string icon, float x)
        {
            var counter = parent.AddCounter(name, icon, 152f).Anchor(Align.TopLeft).At(x, -22f);
            // The name also picks the hint, so Food leads to Battle.Hint.Food; renaming a counter
            // changes its key.
            counter.Rect.WithHint("Battle.Hint." + name);
            counter.label.Object.Add<CanvasTextAdapter>();
            return counter.Object.Add(new NumberTextTweener { unscaledTime = true });
        }

        controller.foodCount = AddCounter(hud, "Food", "icons/food", 32f);
        controller.campaignCounters = campaign;

        // Nothing in a battle pays gold, so its counter stays hidden.
        controller.goldCount = AddCounter(campaign, "Gold", "icons/coin", 204f).Hidden();
        controller.pointsController = hud.Add(
            new PointsController { pointsText = AddCounter(campaign, "Points", "icons/star", 32f) }
        );
    }

    private static void AddAbilityBar(RectObject hud, ReactiveInput input, BattleUIController controller)
    {
        const float SlotWidth = AbilityUIViewController.SlotWidth;
        var bar = hud.AddRect("Abilities").Sized(4f * SlotWidth + 40f, 0f).Anchor(Align.Bottom);
        bar.AddPanel("Plate", "ui/navy", 4f * SlotWidth + 40f, 124f).Anchor(Align.Bottom).At(0f, -32f).Solid();
        AbilityUIViewController[] slots =
        [
            AbilityUIViewController.AddSlot<AbilityUIViewController>(bar, AbilityType.Mercenaries, input),
            AbilityUIViewController.AddSlot<AbilityUIViewController>(bar, AbilityType.Arrows, input),
            AbilityUIViewController.AddSlot<AbilityUIViewController>(bar, AbilityType.Dragon, input),
            AbilityUIViewController.AddSlot<HeroAbilityUIController>(bar, AbilityType.Hero, input),
        ];
        // Subtracting 1.5 centres four slots on the bar, at -1.5, -0.5, 0.5 and 1.5 widths;
        // another number of slots needs another offset and bar width.
        foreach (var (i, slot) in slots.Index())
            slot.At((i - 1.5f) * SlotWidth, slot.Rect.SizeDelta.Y);
        // Stands to the right of the plate, whose half width is 2 * SlotWidth + 20. It starts
        // hidden, and the controller's Update shows it while the human side's hero lives.
        controller._killHeroButton = bar.AddRoundButton(
                "RecallHero",
                "icons/back",
                controller.OnKillHeroClick,
                76f,
                UIColor.Red,
                "Battle.RecallHero"
            )
            .At(2f * SlotWidth + 76f, 70f)
            .Hidden();
    }
}
