namespace Hexhold.Shopping;

/// <summary>Hires another builder.</summary>
public sealed partial class PopupBuyBuilders : PopupBase
{
    public static readonly Template<PopupBuyBuilders> Template = new(() =>
        PopupWindow.Framed<PopupBuyBuilders>("", 900, 600).Popup
    );

    public void Init(bool needRightNow) { }
}
