/*
 * Redraws in LateUpdate when value differs from the number last drawn. Digit items are added as
 * needed and hidden when spare, so going from 120 to 45 keeps three and shows two.
 */
namespace Hexhold.UI;

/// <summary>Draws a number, without its sign, as a row of digit sprites.</summary>
public sealed class UIDigits : Component
{
    public Template<UIDigitItem> prefDigit = UIDigitItem.Template;
    public int value;

    private readonly List<UIDigitItem> items = [];
    private int? _value;

    protected override void OnCreate()
    {
        value = 0;
        foreach (var child in Object.Children.ToArray())
            child.Destroy();
    }

    protected override void LateUpdate()
    {
        if (value == _value)
            return;
        _value = value;
        // Widened first, because Math.Abs throws on int.MinValue.
        var digits = Math.Abs((long)value).ToString();
        while (items.Count < digits.Length)
            items.Add(prefDigit.InstantiateInactive(Object));
        for (var i = 0; i < items.Count; i++)
        {
            items[i].Object.SetActive(i < digits.Length);
            if (i < digits.Length)
                items[i].SetDigit(digits[i] - '0');
        }
    }
}
