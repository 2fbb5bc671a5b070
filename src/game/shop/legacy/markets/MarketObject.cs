namespace Hexhold.Shopping;

/// <summary>The design of one market: its goods, in groups.</summary>
public sealed class MarketObject
{
    public int ID;
    public List<ContainerFilterObject> listGroups = [];
}
