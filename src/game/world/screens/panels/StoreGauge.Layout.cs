/*
 * Places a name above a green bar, both held to the right and sized from the given width: 360
 * gives a name of 290 and a bar of 334. The sparkle at the bar's end starts hidden.
 */
namespace Hexhold.WorldScreens;

public sealed partial class StoreGauge
{
    public static StoreGauge AddTo(RectObject parent, float width = MapKit.PageWidth)
    {
        var root = parent.AddRect("Gauge").Sized(width, 80);
        var name = root.AddValue("Name", "", TextStyle.Body with { Size = 25 }, width - 70, Align.Left)
            .Anchor(Align.TopRight);
        var bar = root.AddColorBar("Bar", UIColor.Green, width - 26, 42).Anchor(Align.BottomRight);
        bar._shine1 = bar.Rect.AddIcon("Shine", "ui/sparkle", 56).Anchor(Align.Right).At(14, 14).Hidden().Object;
        return root.Add(new StoreGauge { _labelItemName = name, _bar = bar });
    }
}
