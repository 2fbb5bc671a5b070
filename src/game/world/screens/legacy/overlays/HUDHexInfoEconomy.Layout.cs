/*
 * Builds the economy overlay around one goods disc, which gets its icon and amount when Init calls
 * Draw.
 */
namespace Hexhold.WorldScreens;

public sealed partial class HUDHexInfoEconomy
{
    public static readonly Template<HUDHexInfoEconomy> Template = new(Build);

    private static HUDHexInfoEconomy Build()
    {
        var (hud, root) = BuildOverlay<HUDHexInfoEconomy>();
        hud._disc = root.Holding(GoodsDisc.Build());
        return hud;
    }
}
