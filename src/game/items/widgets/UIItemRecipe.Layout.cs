/*
 * Stacks discs of different diameters so that the dial shows only as a ring: the plate of 106
 * covers the middle of the 130 dial and leaves a band 12 wide. The amount and the full notice
 * share one position, so only one may be visible; the notice starts hidden.
 */
namespace Hexhold.Items;

public sealed partial class UIItemRecipe
{
    public static UIItemRecipe AddTo(RectObject parent)
    {
        var root = parent.AddRect("Product").Sized(140, 140);
        root.AddDisc("Outline", 136, Theme.Outline);
        root.AddDisc("Track", 130, Theme.Mist);
        var fill = root.AddDial("Dial", 130, Theme.Good);
        root.AddDisc("Plate", 106, Theme.Cream);
        return root.Add(
            new UIItemRecipe
            {
                _fill = fill,
                _icon = root.AddIcon("Icon", null, 86),
                _labelAmount = root.AddValue("Amount", "", TextStyle.Button, 130).At(0, -54),
                _overflow = root.AddText("Full", "Map.Full", TextStyle.Light with { Color = Theme.Bad }, 150)
                    .At(0, -54)
                    .Hidden()
                    .Object,
            }
        );
    }
}
