namespace Hexhold.Shopping;

/// <summary>The anvil's purchase under a caravan's picture. It leads to no shop when the player cannot pay.</summary>
public sealed class PopupBuyCaravan : PopupBuyForgeAnvil
{
    public static new readonly Template<PopupBuyCaravan> Template = new(() =>
        Build<PopupBuyCaravan>("Popup.BuyCaravan.Title", "Popup.BuyCaravan.Message", "icons/item_999")
    );

    public override void Shop() { }
}
