namespace Hexhold.Items;

/// <summary>The price of one more anvil or builder: the record with id k buys the k-th.</summary>
public sealed class ForgeAnvil
{
    public int ID;
    public int levelForgeForUpgrade;
    public int costUpgradeMoney;
    public int costUpgradeCrystals;

    /// <summary>The town hex that the purchase under way is for.</summary>
    public Hex? hex;
}
