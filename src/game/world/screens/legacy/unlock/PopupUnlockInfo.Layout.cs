/*
 * Builds the unlock window and keeps references to the parts that change. Build frames the window,
 * then adds the picture with its counters, a central block for upgrading or waiting, and a column
 * of panels on the right. Panels for the different kinds of building all exist in that column from
 * the start, and Arrange decides which are shown, beginning with AllOff.
 */
namespace Hexhold.WorldScreens;

public sealed partial class PopupUnlockInfo
{
    public static readonly Template<PopupUnlockInfo> Template = new(Build);

    private Label _ribbon = null!;
    private SceneObject _counters = null!;
    private Image _produceBuildingImage = null!;
    private SceneObject _mainLevel = null!;
    private Label _mainLevelText = null!;
    private Image[] _buffs = [];
    private KitButton _infoButton = null!;

    /// <summary>
    /// The block holds two panels in the same place, one to order an upgrade and one to wait for
    /// it.
    /// </summary>
    private SceneObject _centralBlock = null!;
    private SceneObject _panelUpgrade = null!;
    private UIProgressBar_Old _progressBar = null!;
    private Label _costText = null!;
    private SceneObject _upgradeVip = null!;
    /// <summary>
    /// The sound sits on the window's root, so hiding a panel does not switch it off.
    /// </summary>
    private Sounds.SoundPlayer _upgradePlayer = null!;
    private SceneObject _panelSpeedUp = null!;
    private UIProgressBar_Old _progressTimer = null!;
    private KitButton _speedUpButton = null!;

    private SceneObject _produceBuildingPanel = null!;
    private Label _produceBuildingLevelText = null!;
    private UIParamsController _produceBuildingParamsController = null!;
    private SceneObject _abilityPanel = null!;
    private Label _abilityLevelText = null!;
    private KitButton _rewardedButton = null!;
    private SceneObject _infoPanel = null!;
    private Label _infoText = null!;
    private PopupUnlockInfoText _millPanel = null!;
    private SceneObject _forgePanel = null!;
    private PopupUnlockInfoText _forgeInfo = null!;

    /// <summary>
    /// The port's panel is the one laid out as Award: a cell for the item, a title, a timer and the
    /// button that takes it.
    /// </summary>
    private SceneObject _portPanel = null!;
    private UIInventoryCell _cell = null!;
    private Label _awardTitle = null!;
    private Label _awardTimerText = null!;
    private KitButton _takeAwardButton = null!;

    public PopupAbilityViewer abilityViewer { get; private set; } = null!;

    private static PopupUnlockInfo Build()
    {
        // The title is empty here; its label is kept as the ribbon and gets its text later.
        var window = PopupWindow.Framed<PopupUnlockInfo>("", 1240, 800);
        var (popup, root, body) = window;
        (popup._ribbon, popup._upgradePlayer) = (window.Title, root.AddSound("level_up"));
        popup.AddPicture(body);
        popup.AddCentralBlock(body.AddRect("Central").Sized(480, 160).Anchor(Align.BottomLeft));
        popup.AddPanels(body.AddColumn("Panels", 12, MapKit.PageWidth).Anchor(Align.Right).At(-10, 0));
        // The panel fields are null until the three calls above have run, so Arrange has to follow
        // them.
        popup.Arrange(UnlockInfoPanels.AllOff);
        return popup;
    }

    /// <summary>
    /// Both buttons that offer a video come from here, the speed-up and the free charge, so they
    /// share the icon, the label's insets and VideoRest.
    /// </summary>
    private static KitButton AddVideoButton(RectObject parent, string name, string key, Action onClick)
    {
        var button = parent.AddButton(name, key, onClick, UIColor.Blue, 420);
        button.Face.AddIcon("Icon", "icons/ad", 54).Anchor(Align.Left).At(20, 4);
        // The icon starts at 20 and is 54 wide, so it ends at 74; an inset of 84 keeps the text
        // clear of it.
        button.Label.Stretch(84, 4, 20, 12);
        VideoRest.AddTo(button);
        return button;
    }

    private void AddPicture(RectObject body)
    {
        var counters = body.AddRow("Counters", 36, 56).Anchor(Align.TopLeft).At(18, 0);
        var (money, power) = (
            counters.AddCounter("Money", "icons/coin"),
            counters.AddCounter("Power", "icons/param_power")
        );
        // Each viewer is handed the label that it writes to, so the window keeps only the row, to
        // show or hide both counters at once.
        money.Object.Add(new UIViewerMoney { valueText = money.label });
        power.Object.Add(new UIViewerPower { valueText = power.label });
        _counters = counters;

        (var plate, _, _produceBuildingImage) = body.AddShowcase(400);
        plate.Anchor(Align.TopLeft).At(40, -76);
        // The badge, the info button and the buffs are children of the plate, so they move and
        // hide with the picture.
        var badge = plate.AddPanel("Level", "ui/badge_level", 76, 76).Anchor(Align.TopLeft).At(14, -14);
        (_mainLevel, _mainLevelText) = (badge, badge.AddValue("Value", "", TextStyle.Button, 60).At(0, 2));
        _infoButton = plate
            .AddRoundButton("Info", "icons/info", ClickInfo, 72, UIColor.Blue)
            .Anchor(Align.TopRight)
            .At(-14, -14);
        // Two icons side by side: the first spans 18 to 78, and the second starts at 84, which
        // leaves a gap of 6.
        _buffs =
        [
            plate.AddIcon("Buff0", "icons/buff_attackspeed", 60).Anchor(Align.BottomLeft).At(18, 18),
            plate.AddIcon("Buff1", "icons/buff_freeze", 60).Anchor(Align.BottomLeft).At(84, 18),
        ];
    }

    private void AddCentralBlock(RectObject block)
    {
        var upgrade = block.AddRect("Upgrading").Stretch();
        _progressBar = upgrade.AddBar("Levels", UIColor.Blue, 420, 42).Anchor(Align.Top);
        var button = upgrade
            .AddPriceButton("Upgrade", "Map.Upgrade", "icons/coin", OnClickUpgrade, width: 420)
            .Anchor(Align.Bottom);
        // The crown hangs over the corner of the button's face and can be switched without
        // touching the price.
        _upgradeVip = button.Face.AddIcon("Vip", "icons/crown", 56).Anchor(Align.TopLeft).At(-16, 22).Object;

        // Stretched over the same block as the upgrade panel, so it starts hidden and the two must
        // not be shown together.
        var speedUp = block.AddRect("Building").Stretch().Hidden();
        _progressTimer = speedUp.AddBar("Timer", UIColor.Green, 420, 42).Anchor(Align.Top);
        _speedUpButton = AddVideoButton(speedUp, "SpeedUp", "Popup.UnlockInfo.SpeedUp", OnClickSpeedUp)
            .Anchor(Align.Bottom);
        (_centralBlock, _panelUpgrade, _panelSpeedUp, _costText) = (block, upgrade, speedUp, button.Price);
    }

    /// <summary>
    /// The order of the calls is the order of the panels in the column.
    /// </summary>
    private void AddPanels(RectObject column)
    {
        // A page is a column of its own, so switching one object hides a heading together with its
        // contents.
        RectObject AddPage(string name) => column.AddColumn(name, 10, MapKit.PageWidth);

        var ability = AddPage("Ability");
        _abilityLevelText = ability.AddSection("Level", "Town.Charges");
        abilityViewer = PopupAbilityViewer.AddTo(ability);
        // Added to the column and not to the ability page, so it has to be shown and hidden on its
        // own.
        _rewardedButton = AddVideoButton(column, "Rewarded", "Popup.UnlockInfo.FreeCharge", OnClickGiveAblilities);

        var produce = AddPage("Produce");
        _produceBuildingLevelText = produce.AddSection("Level", "Popup.UnlockInfo.Figures");
        _produceBuildingParamsController = UIParamsController.AddTo(produce);

        var info = column.AddPanel("About", "ui/inset", MapKit.PageWidth, 220);
        _infoText = info.AddParagraph("Text", "", TextStyle.Body, 550, 190);
        _millPanel = PopupUnlockInfoText.AddTo(column, "Mill");

        // The text and the craft button share a page, so they appear together; the mill's text
        // above has no button and needs no page.
        var forge = AddPage("Forge");
        _forgeInfo = PopupUnlockInfoText.AddTo(forge, "About");
        forge.AddButton("Craft", "Popup.Craft.Craft", ClickOnCraft);

        var award = column.AddPanel("Award", "ui/navy", MapKit.PageWidth, 280);
        _cell = award.Holding(UIInventoryCell.Template.Build()).At(-200, 56);
        _awardTitle = award.AddValue("Title", "", TextStyle.Gold, 380, Align.Left).At(70, 86);
        // Only the label is kept, because the clock icon beside it stays the same.
        _awardTimerText = award.AddCounter("Timer", "icons/clock", 250).At(16, 26).label;
        _takeAwardButton = award.AddButton("Take", "Popup.Button.Take", TakeSupportItem).At(0, -74);
        (_abilityPanel, _produceBuildingPanel, _infoPanel, _forgePanel, _portPanel) = (
            ability,
            produce,
            info,
            forge,
            award
        );
    }
}
