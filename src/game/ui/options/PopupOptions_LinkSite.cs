namespace Hexhold.UI;

/// <summary>The option that opens the support code and the link to the site.</summary>
public sealed class PopupOptions_LinkSite : Component
{
    public void OnButtonLinkSiteClicked() => PopupManager.ShowPopup<PopupLinkSite>();
}
