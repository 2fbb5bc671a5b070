namespace Hexhold.Items;

/// <summary>Presents a finished item. No screen opens it yet.</summary>
public sealed class PopupCraftComplete : PopupBase
{
    internal Image _icon = null!;
    internal List<Image> _colors = [];

    public void Init(Item? item)
    {
        if (Item.IsNullOrEmpty(item))
        {
            Close();
            return;
        }
        _icon.Sprite = item.itemInfo.icon;
        _colors.Tint(item.rarenessType);
    }

    public void OnClose() => Close();
}
