/*
 * Draws one entry of the dragged cargo on a goods disc. HUDHexMoveItems fills a row of these
 * through Init, and keeps one separate view, set by InitDefault, for an empty cargo.
 */
namespace Hexhold.WorldScreens;

/// <summary>One kind of goods under the dragging pointer.</summary>
public sealed class UIHexMoveItem : Component
{
    public static readonly Template<UIHexMoveItem> Template = new(Build);

    private GoodsDisc _disc = null!;

    /// <summary>The look while nothing can travel.</summary>
    public void InitDefault(ItemDataView itemStore) => _disc.Show(itemStore.icon, GoodsDisc.Look.Default, "");

    public void Init(ItemDataView itemStore)
    {
        var (isSated, isEmpty) = (itemStore.fillValue >= 1, itemStore.amount == 0);
        // A full fill wins over an empty amount. Fill 1 with amount 0 looks complete, with no
        // number; fill 0.4 with amount 0 is a warning, and with amount 5 it looks normal.
        var look =
            isSated ? GoodsDisc.Look.Complete
            : isEmpty ? GoodsDisc.Look.Warning
            : GoodsDisc.Look.Normal;
        _disc.Show(
            itemStore.icon,
            look,
            isEmpty ? "" : Numerals.Of(itemStore.amount),
            itemStore.fillValue,
            isSated && isEmpty
        );
    }

    private static UIHexMoveItem Build()
    {
        var disc = GoodsDisc.Build();
        return disc.Object.Add(new UIHexMoveItem { _disc = disc });
    }
}
