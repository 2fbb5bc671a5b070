namespace Hexhold.UI;

/// <summary>One line of an item's description: a named value and its change.</summary>
public sealed class InfoItemData
{
    public string name = "";
    public int value;
    public int delta;
    public Sprite? sprite;
}
