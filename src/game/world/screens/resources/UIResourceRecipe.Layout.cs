/*
 * Builds the recipe input card that Template hands out: three tinted backs in the same place, an
 * icon on the left, and two amount labels in one spot on the right.
 */
namespace Hexhold.WorldScreens;

public sealed partial class UIResourceRecipe
{
    public static readonly Vector2 CardSize = new(106, 48);
    public static readonly Template<UIResourceRecipe> Template = new(Build);

    private static UIResourceRecipe Build()
    {
        var root = new RectObject("Input").Sized(CardSize);
        Image Back(string name, Color color) => root.AddImage(name, "ui/rounded").Stretch(6, 4, 0, 4).Tinted(color);
        Label Amount(string name, Color color) =>
            root.AddValue(name, "", TextStyle.Body with { Size = 22, Color = color }, 60).Anchor(Align.Right).At(-3, 0);

        // The order of the backs must match NormalBack, MissingBack and ReadyBack, since ShowBack
        // picks one by its index.
        return root.Add(
            new UIResourceRecipe
            {
                _back =
                [
                    Back("Normal", Color.Hex("#e6d0a0")),
                    Back("Missing", Color.Hex("#f6c3b4")),
                    Back("Ready", Color.Hex("#c5e39a")),
                ],
                _icon = root.AddIcon("Icon", null, 46).Anchor(Align.Left),
                _labelAmount = Amount("Amount", Theme.Ink),
                _labelAmountRed = Amount("AmountLacking", Theme.BadInk),
            }
        );
    }
}
