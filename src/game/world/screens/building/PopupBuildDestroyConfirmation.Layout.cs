/*
 * Lays out the window that asks before a building is destroyed, and stores the parts that Init
 * fills later. Its two buttons lead to CancelButtonClick and DestroyClick.
 */
namespace Hexhold.WorldScreens;

public sealed partial class PopupBuildDestroyConfirmation
{
    public static readonly Template<PopupBuildDestroyConfirmation> Template = new(Build);

    private static PopupBuildDestroyConfirmation Build()
    {
        var window = PopupWindow.Framed<PopupBuildDestroyConfirmation>("Map.Destroy.Title", 960, 560);
        var (popup, _, body) = window;
        window.Ribbon.color = UIColor.Red;
        // Both texts start empty because Init splits one localized text into this line and the
        // warning below it.
        popup._labelMessage = body.AddParagraph("Message", "", TextStyle.Heading, 820, 70).Anchor(Align.Top);
        popup._labelWarning = body.AddParagraph("Warning", "", TextStyle.Body with { Color = Theme.FaintInk }, 820, 72)
            .Anchor(Align.Top)
            .At(0, -76);

        var well = body.AddPanel("Well", "ui/inset", 840, 120).Anchor(Align.Top).At(0, -166);
        // The row of returned goods and the "Nothing" label share the well; Init shows the label
        // only when nothing comes back.
        popup._rootRes = well.AddRow("Returned", 20, 64);
        popup._labelNothing = well.AddText("Nothing", "Map.Destroy.Nothing", TextStyle.Small, 700).Object;
        body.AddButton("Cancel", "Popup.No", popup.CancelButtonClick, UIColor.Blue).Anchor(Align.Bottom).At(-190, 0);
        body.AddButton("Destroy", "Popup.Yes", popup.DestroyClick, UIColor.Red).Anchor(Align.Bottom).At(190, 0);
        return popup;
    }
}
