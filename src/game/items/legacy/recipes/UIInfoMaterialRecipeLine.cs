/*
 * Shows the same icon on both sides of an arrow, over plates in the colours of two neighbouring
 * rarenesses. Build lays the row out without sprite or colours, and SetData supplies both.
 */
namespace Hexhold.Items;

/// <summary>A material on the colour of one rareness, and on that of the next.</summary>
public sealed class UIInfoMaterialRecipeLine : Component
{
    public static readonly Template<UIInfoMaterialRecipeLine> Template = new(Build);

    private Image _icon1 = null!;
    private Image _icon2 = null!;
    private Image _colorIn = null!;
    private Image _colorOut = null!;

    /// <summary>
    /// The index is the lower rareness, so 2 gives the colours of 2 and 3. It must stay below the
    /// highest rareness, or index + 1 has no rareness to stand for.
    /// </summary>
    public void SetData(Sprite? sprite, int index)
    {
        _icon1.Sprite = _icon2.Sprite = sprite;
        (_colorIn.Color, _colorOut.Color) = (
            GameSettings.GetCellColorRare(index),
            GameSettings.GetCellColorRare(index + 1)
        );
    }

    private static UIInfoMaterialRecipeLine Build()
    {
        var root = new RectObject("Line").Sized(380, 96);
        root.AddImage("Plate", "ui/navy_inset").Stretch();
        root.AddIcon("Arrow", "icons/arrow_right", 52);
        return root.Add(
            new UIInfoMaterialRecipeLine
            {
                _colorIn = root.AddImage("In", "ui/rounded").Sized(80, 80).At(-104, 0),
                _colorOut = root.AddImage("Out", "ui/rounded").Sized(80, 80).At(104, 0),
                _icon1 = root.AddIcon("From", null, 64).At(-104, 0),
                _icon2 = root.AddIcon("To", null, 64).At(104, 0),
            }
        );
    }
}
