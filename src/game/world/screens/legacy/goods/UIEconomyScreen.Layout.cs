/*
 * Builds the screen as a bare popup whose button at the bottom leads back to the economy popup.
 */
namespace Hexhold.WorldScreens;

public sealed partial class UIEconomyScreen
{
    public static readonly Template<UIEconomyScreen> Template = new(Build);

    private static UIEconomyScreen Build()
    {
        var (screen, root, _) = PopupWindow.Bare<UIEconomyScreen>();
        root.AddButton("Back", "Map.Back", screen.BackToEconomyPopup, UIColor.Blue).Anchor(Align.Bottom).At(0, 40);
        return screen;
    }
}
