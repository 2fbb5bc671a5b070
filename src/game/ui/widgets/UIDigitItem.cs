/*
 * Shows one digit from a list of ten sprites in which the position equals the digit, so Build must
 * load them in order from 0 to 9.
 */
namespace Hexhold.UI;

/// <summary>One digit of <see cref="UIDigits"/>.</summary>
public sealed class UIDigitItem : Component
{
    public static readonly Template<UIDigitItem> Template = new(Build);

    public Image image = null!;
    public List<Sprite> listDigits = [];

    public void SetDigit(int index)
    {
        // An index past the end keeps the sprite shown before.
        if (index < listDigits.Count)
            image.Sprite = listDigits[index];
    }

    private static UIDigitItem Build()
    {
        List<Sprite> digits = [.. Enumerable.Range(0, 10).Select(digit => Sprites.Get($"ui/digit_{digit}"))];
        var root = new RectObject("Digit").Sized(digits[0].Size.X, digits[0].Size.Y);
        return root.Add(new UIDigitItem { image = root.Add(new Image { Sprite = digits[0] }), listDigits = digits });
    }
}
