namespace Hexhold.Shopping;

/// <summary>One entry that a shop offer shows and gives.</summary>
public sealed class ShopDisplayItem
{
    private const float FaintAlpha = 0.15f;

    public List<Item> items = [];

    /// <summary>When there are any, the entry gives one of them that the player does not know.</summary>
    public List<ItemBase> recipes = [];

    /// <summary>The entry gives one of its items rather than all.</summary>
    public bool isOneRandomItem;

    /// <summary>These two replace the first item's.</summary>
    public Sprite? icon;
    public string name = "";
    public int displayAmount;
    public RarenessType rarenessType;
    public bool isEquipmentItem;
    public SpecialColor specialColor;
    public List<Color> specialColors = [Color.Hex("#4aa8f0"), Theme.Gold, Theme.Bad];
    public bool addAlphaToColor;

    public enum SpecialColor
    {
        none = 0,
        specialBlue = 1,
        specialYellow = 2,
        specialRed = 3,
    }

    /// <summary>It gives one of several things, which is drawn and remembered.</summary>
    public bool IsDrawn => isOneRandomItem || recipes.Count > 0;

    /// <summary>The colour of its frame and, for a special one, that of its background.</summary>
    public List<Color> GetItemColor()
    {
        if (specialColor == SpecialColor.none)
            return [GameSettings.GetCellColorRare(rarenessType)];
        if (!Enum.IsDefined(specialColor))
            return [];
        var color = specialColors[(int)specialColor - 1];
        return [color, color.WithAlpha(addAlphaToColor ? FaintAlpha : 1)];
    }
}
