/*
 * Builds the tab's object tree: two stretched images, one for each toggle state and each with its
 * own label, plus the toggle, an alert mark and a click sound. A click goes through the pointer
 * relay to SetOn, while a change of the toggle goes to OnValueChanged, which swaps the images.
 */
namespace Hexhold.WorldScreens;

public sealed partial class UITab
{
    public static readonly Template<UITab> Template = new(Build);

    private static UITab Build()
    {
        var root = new RectObject("Tab").Sized(300, 64).Solid();
        var (on, off) = (
            root.AddImage("On", "ui/tab_on").Stretch().Rect,
            root.AddImage("Off", "ui/tab_off").Stretch().Rect
        );
        var tab = root.Add(
            new UITab
            {
                _on = on,
                _off = off,
                _labelOn = on.AddValue("Label", "", TextStyle.Light, 270),
                _labelOff = off.AddValue("Label", "", TextStyle.Body, 270),
                _toggle = root.Add<Toggle>(),
            }
        );
        // The lambda reads the group when it is called, so the mark follows whatever SetData
        // stores after the build.
        AlertMark.AddTo(root, () => PopupBuildingList.HasBuildingToUnlock(tab._buildingGroup));
        root.Add(new ToggleSound { toggleSounds = [AudioClips.Get("toggle")] });
        root.Add<PointerRelay>().Click += _ => tab.SetOn();
        tab._toggle.Changed += _ => tab.OnValueChanged();
        return tab;
    }
}
