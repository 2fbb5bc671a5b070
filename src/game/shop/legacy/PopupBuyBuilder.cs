namespace Hexhold.Shopping;

/// <summary>The anvil's purchase under a builder's picture. It leads to no shop when the player cannot pay.</summary>
public sealed class PopupBuyBuilder : PopupBuyForgeAnvil
{
    public static new readonly Template<PopupBuyBuilder> Template = new(() =>
        Build<PopupBuyBuilder>("Builders.Buy.Title", "Builders.Buy.Message", "icons/item_295")
    );

    public override void Shop() { }
}
