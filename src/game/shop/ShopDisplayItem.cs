namespace Hexhold.Shopping;

/// <summary>One entry that a shop offer shows and gives.</summary>
public sealed class ShopDisplayItem
{
    public List<Item> items = [];
    public Sprite? icon;
    public int displayAmount;
    public string name = "";
    public List<Color> colors = [];

    public List<Color> GetItemColor() => colors;
}
