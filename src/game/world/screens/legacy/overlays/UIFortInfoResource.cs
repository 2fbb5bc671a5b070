/*
 * Puts one kind of goods on a disc with its icon and shortened amount. The component sits on the
 * disc's own object, so HUDHexBuildInfo hides both by switching that object off.
 */
namespace Hexhold.WorldScreens;

/// <summary>One kind of goods that a project needs.</summary>
public sealed class UIFortInfoResource : Component
{
    private GoodsDisc _disc = null!;

    public Item? resource { get; private set; }
    public Hex? hex { get; private set; }

    public static UIFortInfoResource AddTo(RectObject row)
    {
        var disc = row.Holding(GoodsDisc.Build());
        return disc.Object.Add(new UIFortInfoResource { _disc = disc });
    }

    public void Init(Item resource, Hex hex)
    {
        (this.resource, this.hex) = (resource, hex);
        // The row hides its slots before filling them, so each used slot must show itself.
        Object.SetActive(true);
        _disc.Show(resource.itemInfo.icon, GoodsDisc.Look.Default, Numerals.Short(resource.amount));
    }
}
