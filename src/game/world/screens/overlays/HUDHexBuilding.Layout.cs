/*
 * Builds the overlay's one visible part, a green bar with an enlarged label, which Refresh fills
 * with progress and time.
 */
namespace Hexhold.WorldScreens;

public sealed partial class HUDHexBuilding
{
    public static readonly Template<HUDHexBuilding> Template = new(Build);

    private static HUDHexBuilding Build()
    {
        var (hud, root) = BuildOverlay<HUDHexBuilding>();
        hud._slider = root.AddColorBar("Timer", UIColor.Green, 216, 56).At(0, -16);
        hud._slider._label!.Styled(TextStyle.Button with { Size = 38 });
        return hud;
    }
}
