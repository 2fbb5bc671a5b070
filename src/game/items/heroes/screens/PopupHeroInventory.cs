namespace Hexhold.Items;

/// <summary>A hero's equipment and parameters.</summary>
public sealed partial class PopupHeroInventory : PopupBase
{
    public static readonly Template<PopupHeroInventory> Template = new(() =>
        PopupWindow.Framed<PopupHeroInventory>("", 900, 600).Popup
    );

    public void Init() { }

    public void Init(Squad squad) { }
}
