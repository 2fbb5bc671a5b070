/*
 * Fills a framed plate with a town building's picture, name and level. SetData binds the building
 * and draws it, and the TownBuildUpgraded event draws it again through BuildInfoUpdate. SetLevel
 * may also be called alone, to show another level while the picture and name stay.
 */
namespace Hexhold.WorldScreens;

/// <summary>A plate with a town building's picture, name and level.</summary>
public sealed class UIBuildingInfo : Component
{
    public static readonly Template<UIBuildingInfo> Template = new(Build);

    private Image _iconBuild = null!;
    private Label _labelName = null!;
    private Label _labelLevel = null!;
    private BuildTown? _buildTown;

    public void SetData(BuildTown buildTown)
    {
        _buildTown = buildTown;
        BuildInfoUpdate();
    }

    public void BuildInfoUpdate()
    {
        // The upgrade event can arrive before SetData or after the building is gone; the plate
        // then keeps what it shows.
        if (_buildTown.OrNull()?.Data is not { } data)
            return;
        (_iconBuild.Sprite, _labelName.Text) = (data.buildBase.icon, data.buildBase.name);
        SetLevel(data.level);
    }

    /// <summary>
    /// Level 0 is shown as level 1; other levels are shown as they are.
    /// </summary>
    public void SetLevel(int level) => _labelLevel.Text = Numerals.Level(level == 0 ? 1 : level);

    /// <summary>Upgrades are ordered in the building's own window.</summary>
    public void ClickOnUpgrade() { }

    /// <summary>In a battle the panel belongs to the HUD; the town has no such owner.</summary>
    public void Close() => HUDBattle.Close(HUDBattle.instance?.GetInChildren<UIBuildingInfo>() ?? this);

    protected override void OnCreate() => BuildingEvents.TownBuildUpgraded.Subscribe(BuildInfoUpdate);

    private static UIBuildingInfo Build()
    {
        var root = new RectObject(nameof(UIBuildingInfo)).Sized(620, 210).Solid();
        root.AddImage("Frame", "ui/window_small").Stretch();
        var panel = root.Add(
            new UIBuildingInfo
            {
                _iconBuild = root.AddIcon("Icon", null, 150).At(-196, 0),
                _labelName = root.AddValue("Name", "", TextStyle.Heading, 340, Align.Left).At(70, 26),
                _labelLevel = root.AddValue("Level", "", TextStyle.Body, 340, Align.Left).At(70, -24),
            }
        );
        // The button comes after the panel because its handler is a method of that panel.
        root.AddCloseButton(panel.Close);
        return panel;
    }
}
