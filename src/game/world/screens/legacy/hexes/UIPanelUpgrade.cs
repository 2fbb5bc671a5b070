/*
 * Shows a building's store capacity and production speed, with a button to its upgrade. Init fills
 * the figures and shows the button for a limited store; ShowPopupUpgrade then asks the hex itself,
 * at the click, whether it can be upgraded.
 */
namespace Hexhold.WorldScreens;

/// <summary>A building's capacity and speed, with the way to its upgrade.</summary>
public sealed class UIPanelUpgrade : Component
{
    public static readonly Template<UIPanelUpgrade> Template = new(Build);

    private Label _labelStoreMax = null!;
    private Label _labelSpeedProduce = null!;
    private SceneObject _buttonUpgrade = null!;
    private Hex? _hex;

    public void Init(Hex hex)
    {
        _hex = hex;
        // The hex must have a building, or the next line fails.
        var building = hex.buildMap!;
        // A negative storeMax means no limit: the text says so and the button is hidden. 0 is
        // still a limit and shows as a figure.
        var isLimited = building.storeMax >= 0;
        _buttonUpgrade.SetActive(isLimited);
        _labelStoreMax.Text = isLimited ? Numerals.Of(building.storeMax) : Texts.Get("Map.Unlimited");
        _labelSpeedProduce.Text = Numerals.Of(building.buildData.buildLevel.GetParamValue(ParamType.ProduceSpeed));
    }

    public void ShowPopupUpgrade()
    {
        // The pattern fails on null as well, so a click before Init does nothing.
        if (_hex is { CanBeUpgraded: true })
            PopupManager.ShowPopup<PopupBuildUpgrade>().Init(_hex, false);
    }

    private static UIPanelUpgrade Build()
    {
        var root = new RectObject("UpgradePanel").Sized(620, 260);
        var panel = root.Add<UIPanelUpgrade>();
        root.AddImage("Card", "ui/card").Stretch();
        Label AddFigure(string name, string icon, string key, float y)
        {
            var value = root.AddStatRow(name, icon, key, 580);
            // AddStatRow returns the value's label, so its parent is what has to be placed.
            value.Rect.Parent!.At(0, y);
            return value;
        }
        panel._labelStoreMax = AddFigure("Capacity", "icons/crate", "Map.Panel.Capacity", 84);
        panel._labelSpeedProduce = AddFigure("Speed", "icons/clock", "Map.Panel.Speed", 24);
        panel._buttonUpgrade = root.AddButton("Upgrade", "Map.Upgrade", panel.ShowPopupUpgrade, UIColor.Green, 300, 84)
            .Anchor(Align.Bottom)
            .At(0, 22)
            .Object;
        return panel;
    }
}
