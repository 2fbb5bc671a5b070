/*
 * Builds the dial from a rim, a radial fill and a clock icon, and hands the fill image to the
 * component, whose Update turns it down as the cooldown runs.
 */
namespace Hexhold.Units;

public sealed partial class HeroRevivalUI
{
    public static readonly Template<HeroRevivalUI> Template = new(Build);

    private static HeroRevivalUI Build()
    {
        var root = new RectObject("Revival").Sized(54, 54);
        root.AddImage("Rim", "ui/round_navy").Stretch();
        var fill = root.AddImage("Fill", "ui/circle").Stretch(8).Filled(FillMethod.Radial360, 1f);
        root.AddImage("Icon", "icons/clock").Sized(28, 28);
        return root.Add(new HeroRevivalUI { _fillImage = fill });
    }
}
