/*
 * Builds the unit label: an armour bar beside a flag that carries the warrior count. The bar's
 * fill and the flag are also handed to the controller, whose Init tints both in one colour.
 */
namespace Hexhold.Units;

public sealed partial class SquadUIController
{
    public static readonly Template<SquadUIController> Template = new(Build);

    private static SquadUIController Build()
    {
        var root = new RectObject("UnitLabel").Sized(64, 22);
        var track = root.AddImage("Track", "ui/bar").Sized(48, 12).At(8, 0);
        track.BorderScale = 0.4f;
        var line = track.Rect.AddImage("Armor", "ui/white").Stretch(2);
        // The slider below shows the armour through this image's fill, and takes no input itself.
        line.Type = ImageType.Filled;
        track.Object.Add(new Slider { FillImage = line, Interactable = false });

        var flag = root.AddImage("Flag", "ui/shield_white").Sized(30, 31).At(-24, 0);
        var count = flag.Rect.AddLabel("Count", "", Kit.SmallestText).Stretch(-10);
        count.Outline = 2;
        root.Add(new AlphaGroup { BlocksRaycasts = false });
        return root.Add(
            new SquadUIController
            {
                colorFlag = flag,
                colorLine = line,
                armorViewer = track.Object.Add<SliderProgressBar>(),
                numberTweener = count.Object.Add<UINumberTweener>(),
            }
        );
    }
}
