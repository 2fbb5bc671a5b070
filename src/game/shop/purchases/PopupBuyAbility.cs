namespace Hexhold.Shopping;

/// <summary>Buys charges of an ability.</summary>
public sealed partial class PopupBuyAbility : PopupBase
{
    public static readonly Template<PopupBuyAbility> Template = new(() =>
        PopupWindow.Framed<PopupBuyAbility>("", 900, 600).Popup
    );

    public void Init(int baseID) { }
}
