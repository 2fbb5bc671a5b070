namespace Hexhold.Storage;

/// <summary>The shop's saved state.</summary>
public sealed class ShopProgress
{
    public List<ShopItemProgress> items = [];
}
