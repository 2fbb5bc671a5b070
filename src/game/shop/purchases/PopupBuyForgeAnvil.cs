namespace Hexhold.Shopping;

/// <summary>Buys another anvil.</summary>
public sealed partial class PopupBuyForgeAnvil : PopupBase
{
    public static readonly Template<PopupBuyForgeAnvil> Template = new(() =>
        PopupWindow.Framed<PopupBuyForgeAnvil>("", 900, 600).Popup
    );

    public void Init(ForgeAnvil anvil) { }
}
