/*
 * Builds one delivery bar: a progress bar 26 narrower than the page, set to the right, and a check
 * mark near its right end that ShowDelivered switches on and off.
 */
namespace Hexhold.WorldScreens;

public sealed partial class UIResourceViewBar
{
    public static readonly Template<UIResourceViewBar> Template = new(Build);

    private static UIResourceViewBar Build()
    {
        var root = new RectObject("Need").Sized(MapKit.PageWidth, 58);
        return root.Add(
            new UIResourceViewBar
            {
                _progress = root.AddColorBar("Bar", UIColor.Yellow, MapKit.PageWidth - 26, 42).Anchor(Align.Right),
                _fillFull = root.AddIcon("Delivered", "icons/check", 48).Anchor(Align.Right).At(-8, 2).Object,
            }
        );
    }
}
