namespace Hexhold.Shopping;

/// <summary>All kits of the shop, by family.</summary>
public sealed class KitContainer
{
    public List<KitInfoContainer> containters = [];
}
