/*
 * Builds a round gear button that opens the town's options popup. The component is added to the
 * root first, because the button's click calls its ShowOptions.
 */
namespace Hexhold.WorldScreens;

/// <summary>The map's settings button.</summary>
public sealed class UISettingMap : Component
{
    public static readonly Template<UISettingMap> Template = new(Build);

    public void ShowOptions() => PopupManager.ShowPopup<PopupOptionsTown>();

    private static UISettingMap Build()
    {
        var root = new RectObject("MapSettings").Sized(96, 96);
        var settings = root.Add<UISettingMap>();
        root.AddRoundButton("Open", "icons/gear", settings.ShowOptions);
        return settings;
    }
}
