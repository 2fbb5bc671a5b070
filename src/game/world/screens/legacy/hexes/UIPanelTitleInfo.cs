/*
 * Shows a building's name and level on a plate, with a button that unfolds the description and a
 * click on the description that folds it again. Init fills the labels from the building and starts
 * with the description folded.
 */
namespace Hexhold.WorldScreens;

/// <summary>A building's name and level, with a description that folds out.</summary>
public sealed class UIPanelTitleInfo : Component
{
    public static readonly Template<UIPanelTitleInfo> Template = new(Build);

    private Label _labelHexName = null!;
    private Label _labelLevel = null!;
    private Label _labelHexDesc = null!;
    private SceneObject _panelInfo = null!;

    /// <summary>
    /// The hex must have a building, as the other Init reads it without a null check.
    /// </summary>
    public void Init(Hex hex) => Init(hex.buildMap!);

    public void Init(BuildMap buildMap)
    {
        _labelHexName.Text = buildMap.buildData.buildBase.name;
        _labelHexDesc.Text = buildMap.buildData.buildBase.desc;
        // The level belongs to this building on the map, while name and description come from its
        // base.
        _labelLevel.Text = Numerals.Level(buildMap.level);
        // A description left open for the last building must not stay open for the next.
        InfoClose();
    }

    public void InfoOpen() => _panelInfo.SetActive(true);

    public void InfoClose() => _panelInfo.SetActive(false);

    private static UIPanelTitleInfo Build()
    {
        var root = new RectObject("Title").Sized(520, 110);
        // Added before its children, because the buttons below are bound to its methods.
        var panel = root.Add<UIPanelTitleInfo>();
        root.AddImage("Plate", "ui/navy").Stretch();
        panel._labelHexName = root.AddValue("Name", "", TextStyle.Gold, 390, Align.Left).Anchor(Align.Left).At(24, 20);
        panel._labelLevel = root.AddValue("Level", "", TextStyle.Light, 390, Align.Left).Anchor(Align.Left).At(24, -22);
        root.AddRoundButton("Info", "icons/info", panel.InfoOpen, 76, UIColor.Blue).Anchor(Align.Right).At(-18, 0);
        var info = root.AddPanel("Description", "ui/card", 520, 170).At(0, -144).Solid().Hidden();
        info.Clickable(panel.InfoClose);
        panel._labelHexDesc = info.AddParagraph("Text", "", TextStyle.Body, 470, 140);
        panel._panelInfo = info;
        return panel;
    }
}
