namespace Hexhold.Items;

/// <summary>The descriptive block of a hero definition.</summary>
public sealed class HeroInfo
{
    public int ID;
    public Sprite? avatar;
    public string name = "";
    public string history = "";
    public int buyPrice;

    /// <summary>The currency of the price, money or crystals; with any other the hero is not for sale.</summary>
    public int moneyBaseId;
}
