namespace Hexhold.Items;

/// <summary>Describes one item.</summary>
public sealed partial class PopupInfoItem_Old : PopupBase
{
    public static readonly Template<PopupInfoItem_Old> Template = new(() =>
        PopupWindow.Framed<PopupInfoItem_Old>("", 900, 600).Popup
    );

    public void Init(Item item, bool showButtonEquip) { }
}
