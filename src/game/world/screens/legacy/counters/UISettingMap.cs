namespace Hexhold.WorldScreens;

/// <summary>The map's settings button.</summary>
public sealed class UISettingMap : Component
{
    public void ShowOptions() => PopupManager.ShowPopup<PopupOptionsTown>();
}
