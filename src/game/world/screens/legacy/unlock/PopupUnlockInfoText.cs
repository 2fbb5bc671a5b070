/*
 * Builds a plate with an icon, a title and a paragraph in AddTo, and lets SetText replace all
 * three contents at once.
 */
namespace Hexhold.WorldScreens;

/// <summary>A title and a text beside an icon, each of which a layout may leave out.</summary>
public sealed class PopupUnlockInfoText : Component
{
    private Image? _icon;
    private Label? _title;
    private Label? _text;

    public static PopupUnlockInfoText AddTo(RectObject parent, string name)
    {
        var plate = parent.AddPanel(name, "ui/inset", MapKit.PageWidth, 260);
        return plate.Add(
            new PopupUnlockInfoText
            {
                _icon = plate.AddIcon("Icon", null, 130).At(-216, 0),
                _title = plate.AddValue("Title", "", TextStyle.Heading, 410, Align.Left).At(76, 90),
                _text = plate.AddParagraph("Text", "", TextStyle.Body, 410, 170, Align.TopLeft).At(76, -28),
            }
        );
    }

    public void SetText(string title, string text, Sprite? icon)
    {
        // A part the layout left out is skipped, so callers can pass all three values to any
        // layout. A null icon clears the picture.
        _icon?.Sprite = icon;
        _title?.Text = title;
        _text?.Text = text;
    }
}
