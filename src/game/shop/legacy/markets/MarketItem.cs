namespace Hexhold.Shopping;

/// <summary>One offer of a market. Its BuyCost is the full price, and a SaleCost the share of it that is asked.</summary>
public sealed class MarketItem
{
    public int id;
    public int amount;
    public RarenessType rarenessType;
    public List<ItemParam> listParams = [];

    public float GetParamValue(ParamType paramType) => listParams.ValueOf(paramType);
}
