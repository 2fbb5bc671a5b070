namespace Hexhold.UI;

/// <summary>Says that something is being loaded.</summary>
public sealed class PopupLoading : PopupBase
{
    public static readonly Template<PopupLoading> Template = new(() =>
        PopupWait.BuildSpinner<PopupLoading>("Popup.Loading")
    );
}
