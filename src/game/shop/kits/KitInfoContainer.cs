namespace Hexhold.Shopping;

/// <summary>The kits of one family.</summary>
public sealed class KitInfoContainer
{
    public KitType type;
    public List<KitInfo> kits = [];
}
