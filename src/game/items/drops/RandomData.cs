namespace Hexhold.Items;

/// <summary>One entry of a list of drop chances. All chances are in percent.</summary>
public sealed class RandomData
{
    public string randomName = "";
    public float startChanceDrop;

    /// <summary>Drops since the last reset; for a list's first entry, those of all the others.</summary>
    public float counterDrops;

    /// <summary>What the counted drops have left of the start chance.</summary>
    public float interimChance;

    /// <summary>What the rolls use: a first entry's share among the kinds, another's share within its list.</summary>
    public float finalChance;
}
