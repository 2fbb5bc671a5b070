namespace Hexhold.Shopping;

/// <summary>A bundle that the shop sells.</summary>
public sealed class KitInfo
{
    public PremiumType shopItemType;
}
