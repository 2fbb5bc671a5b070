/*
 * Shows a spinner and a caption. It has no button and ignores taps, so the code that opens it must
 * also close it.
 */
namespace Hexhold.UI;

/// <summary>Blocks the screen while a backend call runs.</summary>
public sealed class PopupWait : PopupBase
{
    public static readonly Template<PopupWait> Template = new(() => BuildSpinner<PopupWait>("Popup.Wait"));

    protected override void OnCreate()
    {
        _attributes.IsCloseByTap = false;
        _attributes.IsOverlay = true;
    }

    /// <summary>
    /// Generic so that other popup types can share this layout; the key picks the caption.
    /// </summary>
    internal static T BuildSpinner<T>(string key)
        where T : PopupBase, new()
    {
        var (popup, root, _) = PopupWindow.Bare<T>(PopupAnimationType.None, silent: true);
        root.AddIcon("Spinner", "ui/spinner", 128f).At(0f, 30f).Object.Add<Spinner>();
        root.AddText("Caption", key, TextStyle.Button, 800f).At(0f, -80f);
        return popup;
    }
}
