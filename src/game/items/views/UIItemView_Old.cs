/*
 * Set fills three widgets from an item's definition and rareness; null disables all three and
 * leaves their old content in place until the next item overwrites it.
 */
namespace Hexhold.Items;

/// <summary>An item's icon and name on the colour of its rareness.</summary>
public sealed class UIItemView_Old : Component
{
    internal Image _icon = null!;
    internal Image _rareBack = null!;
    internal Label _name = null!;

    public void Set(Item? item)
    {
        _icon.Enabled = _rareBack.Enabled = _name.Enabled = item is not null;
        if (item is not null)
            (_icon.Sprite, _rareBack.Color, _name.Text) = (
                item.itemInfo.icon,
                GameSettings.GetCellColorRare(item.rarenessType),
                item.itemInfo.name
            );
    }
}
