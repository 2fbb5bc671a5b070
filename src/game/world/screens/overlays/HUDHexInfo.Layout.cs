/*
 * Builds the menu of an own hex: a row of round buttons on a plate that carries the hex's name.
 * The constants also serve Refresh, which hangs the menu below the hex or moves it to one side
 * when there is no room or something would be covered.
 */
namespace Hexhold.WorldScreens;

public sealed partial class HUDHexInfo
{
    /// <summary>
    /// The usual place, straight under the hex.
    /// </summary>
    private const float MenuBelow = -190;

    /// <summary>How far the menu reaches down from the middle of its hex, and to the side when it hangs beside it.</summary>
    private const float MenuDepth = 350;
    /// <summary>
    /// Refresh multiplies this by the overlay's scale before comparing it with the screen: at scale
    /// 0.5 the menu needs 275 of room on its side, or it goes to the other.
    /// </summary>
    private const float MenuReach = 550;
    /// <summary>
    /// Given for the right side; Refresh negates X for the left.
    /// </summary>
    private static readonly Vector2 MenuBeside = new(336, 130);

    public static readonly Template<HUDHexInfo> Template = new(Build);

    private static HUDHexInfo Build()
    {
        var (hud, root) = BuildOverlay<HUDHexInfo>();
        var menu = hud._menu = root.AddRect("Menu").At(0, MenuBelow);
        var buttons = menu.AddRow("Buttons", 44, 124).At(0, -52);
        var plate = buttons.AddImage("Plate", "ui/navy").Stretch(-64, -76, -64, -44);
        // Keeps the plate out of the row's layout, which would otherwise give it a place among the
        // buttons.
        plate.Object.Add<LayoutElement>().Ignore = true;
        hud._labelName = plate.Rect.AddValue("Name", "", TextStyle.Gold, 0).Stretch(18, 14, 18, 176);

        SceneObject Add(string name, string icon, Action onClick, UIColor color, string key)
        {
            var button = buttons.AddRoundButton(name, icon, onClick, 124, color, key);
            button.Label.Styled(TextStyle.Light with { Outline = 3.5f }).Sized(164, 40);
            return button.Object;
        }

        // The object of this button is not kept, as UpdateButtons switches only the other two.
        Add("Info", "icons/info", hud.ShowInfo, UIColor.Blue, "Map.Info");
        hud._buttonBuilding = Add("Build", "icons/hammer", hud.Building, UIColor.Green, "Map.Build");
        hud._buttonUpgrade = Add("Upgrade", "icons/arrow_upgrade", hud.Upgrade, UIColor.Yellow, "Map.Upgrade");
        return hud;
    }
}
