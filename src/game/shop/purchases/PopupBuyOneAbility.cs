namespace Hexhold.Shopping;

/// <summary>Buys one charge of an ability before a battle.</summary>
public sealed partial class PopupBuyOneAbility : PopupBase
{
    public static readonly Template<PopupBuyOneAbility> Template = new(() =>
        PopupWindow.Framed<PopupBuyOneAbility>("", 900, 600).Popup
    );

    public void Init(Item item, bool isFree) { }
}
