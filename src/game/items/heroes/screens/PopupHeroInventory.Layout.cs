/*
 * Builds the widgets of the hero screen and stores them in the fields that the drawing methods of
 * the class use. Build lays out the frame, then AddStage fills the left panel with the figure and
 * equipment slots, and AddHeroRow the portraits below it. The right side gets the item list,
 * story, figures, level bar and hire button. Texts and sprites that depend on the hero stay empty
 * or provisional here until DrawHero sets them.
 */
namespace Hexhold.Items;

public sealed partial class PopupHeroInventory
{
    public static readonly Template<PopupHeroInventory> Template = new(Build);

    private const float StageWidth = 750;
    private const float StageHeight = 634;
    private const float SideWidth = 790;

    private static PopupHeroInventory Build()
    {
        var (popup, root, body) = PopupWindow.Framed<PopupHeroInventory>("Popup.HeroInventory.Title", 1680, 960);
        StillBackdrop.AddBehind(root);
        popup.AddStage(body.AddPanel("Stage", "heroes/stage", StageWidth, StageHeight).Anchor(Align.TopLeft).At(6, 0));
        popup.AddHeroRow(body.AddRect("Heroes").Sized(StageWidth, 150).Anchor(Align.BottomLeft).At(6, 0));

        var side = body.AddRect("Side").Sized(SideWidth, 816).Anchor(Align.TopRight).At(-6, 0);
        UIHeroInventoryCategoryItems.AddTo(side, SideWidth).Anchor(Align.Top);
        var figures = side.AddPanel("Figures", "ui/navy", SideWidth, 486).Anchor(Align.Top).At(0, -220);
        popup._heroStory = figures
            .AddParagraph("Story", "", TextStyle.LightSmall with { Size = 24 }, SideWidth - 60, 88)
            .Anchor(Align.Top)
            .At(0, -14);
        figures
            .AddImage("Rule", "ui/white")
            .Sized(SideWidth - 60, 2)
            .Tinted(Theme.Gold.WithAlpha(0.45f))
            .Anchor(Align.Top)
            .At(0, -106);
        popup._listHeroParams = UIListParams.AddTiles(figures, 3).At(6, -50);

        // Shares its place with the hire button below; DrawHeroState shows the bar for an active
        // squad and the button for one still on offer, so the two do not overlap.
        popup._heroLevelBar = UIHeroInventoryLevelBar.AddTo(side).Anchor(Align.BottomLeft).At(0, 6);
        // Built without an action and with a provisional coin icon: OfferForSale sets the price,
        // the currency icon and the click for the hero shown.
        var hire = side.AddPriceButton("Hire", "Popup.HeroInventory.Hire", "icons/coin", null, UIColor.Green, 480)
            .Anchor(Align.BottomLeft)
            .At(0, 6);
        (
            popup._heroPurchase,
            popup._heroPurchaseButton,
            popup._heroPurchasePriceText,
            popup._heroPurchaseButtonResourceIcon
        ) = (hire.Object, hire, hire.Price, hire.Icon);
        side.AddButton("Arsenal", "Popup.Arsenal.Title", popup.OpenArsenal, UIColor.Blue, 270)
            .Anchor(Align.BottomRight)
            .At(0, 6);
        return popup;
    }

    /// <summary>
    /// Passes the same sprite for both pictures that UIEquipType takes.
    /// </summary>
    private static UIEquipType EquipType(SlotType slot, string icon) =>
        new(slot, Sprites.Get($"icons/{icon}"), Sprites.Get($"icons/{icon}"));

    private void AddStage(RectObject stage)
    {
        _purchasedHeroEffect = stage.AddShine(620);
        // An empty mount of no size, near the bottom of the stage. DrawHeroState clears it and
        // puts a new figure in, so nothing lasting should be added under it.
        _heroSpawnTR = stage.AddRect("Figure").Sized(0, 0).Anchor(Align.Bottom).At(0, 62);
        stage.AddImage("Rim", "ui/frame").Stretch(-8);
        _heroName = stage
            .AddPanel("NamePlate", "ui/pill", 360, 60)
            .Anchor(Align.Bottom)
            .At(0, -24)
            .AddValue("Name", "", TextStyle.Button, 310)
            .At(0, 2);
        _panelEquippedItems = UIHeroInventoryEquip.AddTo(stage);
        // OnCreate hands this list to _panelEquippedItems, so both must be set by then.
        _listSlotTypes =
        [
            EquipType(SlotType.Head, "item_32"),
            EquipType(SlotType.Neck, "item_62"),
            EquipType(SlotType.Chest, "item_42"),
            EquipType(SlotType.Feet, "item_52"),
            EquipType(SlotType.RightHand, "item_12"),
            EquipType(SlotType.LeftHand, "item_22"),
        ];
    }

    private void AddHeroRow(RectObject row)
    {
        var portraits = row.AddRect("Portraits").Sized(420, 140).At(-150, 0);
        // Slides the portraits to their resting place at x = -150 from an offset start: -60 begins
        // at -210 and comes in from the left, 60 begins at -90 and comes from the right.
        Tween Slide(float from) =>
            portraits.TweenAnchoredPosition(new(-150, 0), 0.25f).From(new Vector2(from - 150, 0)).SetEase(Ease.OutBack);
        // The trigger names "left" and "right" must match the strings that the InventorySelectHero
        // methods pass to Switch.
        portraits
            .Add(new Animator { Unscaled = true })
            .AddState("FromLeft", () => Slide(-60))
            .OnTrigger("left", "FromLeft")
            .AddState("FromRight", () => Slide(60))
            .OnTrigger("right", "FromRight");
        _leftHeroButton = UIHeroSelectionButton
            .AddTo(portraits, "Left", 108, button => button.CLickLeft())
            .At(-140, -4);
        // The middle portrait gets no click action, since its hero is already the one shown.
        _currentHeroButton = UIHeroSelectionButton.AddTo(portraits, "Current", 138, null);
        _rightHeroButton = UIHeroSelectionButton
            .AddTo(portraits, "Right", 108, button => button.CLickRight())
            .At(140, -4);
        UIHeroStat.AddTo(row).Anchor(Align.Right).At(-10, -4);
    }
}
