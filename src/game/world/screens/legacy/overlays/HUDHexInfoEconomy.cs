/*
 * Shows a disc with the building's product, the stored amount and how full the store is. Init
 * draws at once, and Refresh redraws only when the stock differs from the amount last drawn.
 */
namespace Hexhold.WorldScreens;

/// <summary>Over a hex that the economy screen highlights: its product and how much of it is stored.</summary>
public sealed partial class HUDHexInfoEconomy : HexOverlay
{
    private GoodsDisc _disc = null!;
    private int quantity;

    public HUDHexInfoEconomy() => _attributes.IsCloseByTap = true;

    public void Init(Hex hex)
    {
        Log.Info("HUD HEX ECONOMY INFO INIT");
        _hex = hex;
        Draw(hex.buildMap!);
    }

    private protected override bool IsNeeded(Hex hex) => hex.buildMap != null;

    private protected override void Refresh(Hex hex)
    {
        if (Stored(hex.buildMap!) != quantity)
            Draw(hex.buildMap!);
    }

    /// <summary>
    /// The first entry counts as the stock; a null or empty store, or a negative amount, gives 0.
    /// </summary>
    private static int Stored(BuildMap building) => building.store is [var first, ..] ? Math.Max(0, first.amount) : 0;

    private void Draw(BuildMap building)
    {
        var level = building.buildData.buildLevel;
        var product = level.GetItemBaseProduce() ?? throw new GameDesignException($"{level.name} produces nothing");
        quantity = Stored(building);
        // With 25 stored and a capacity of 100 the disc is filled to 0.25.
        var fill = Numerals.Share(quantity, level.GetParamValue(ParamType.StoreCapacity));
        _disc.Show(product.info.icon, GoodsDisc.Look.Normal, Numerals.Of(quantity), fill);
    }
}
