namespace Hexhold.WorldScreens;

/// <summary>A cell with an icon and a number: the look that units and returned goods share.</summary>
public readonly record struct IconAmount(RectObject Root, Image Icon, Label Amount)
{
    public static IconAmount Build(string name)
    {
        var root = new RectObject(name).Sized(138, 64);
        root.AddPanel("Plate", "ui/pill_light", 112, 44).Anchor(Align.Right);
        var icon = root.AddIcon("Icon", null, 64).Anchor(Align.Left);
        return new(root, icon, root.AddValue("Amount", "", TextStyle.Body, 66).Anchor(Align.Right).At(-7, 0));
    }

    public void Show(Sprite? icon, int amount)
    {
        Icon.Sprite = icon;
        Amount.Text = Numerals.Of(amount);
    }
}
