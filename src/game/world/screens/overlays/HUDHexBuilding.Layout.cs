namespace Hexhold.WorldScreens;

public sealed partial class HUDHexBuilding
{
    public static readonly Template<HUDHexBuilding> Template = new(Build);

    private static HUDHexBuilding Build()
    {
        var (hud, root) = BuildOverlay<HUDHexBuilding>();
        var plate = root.AddPanel("Plate", "ui/pill", 260, 68).At(16, -8);
        plate.LocalScale = new Vector3(0.8f);
        hud._slider = plate.AddColorBar("Timer", UIColor.Green, 204, 42).At(12, 2);
        plate.AddPanel("Badge", "ui/round_blue", 84, 84).At(-130, 2).AddIcon("Icon", "icons/hammer", 54);
        return hud;
    }
}
