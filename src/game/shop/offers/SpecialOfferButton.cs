namespace Hexhold.Shopping;

/// <summary>The HUD's button for a special offer. The HUD writes the time left into its caption.</summary>
public static class SpecialOfferButton
{
    public static Template Of(Sprite icon, UIColor color) =>
        new Template<RectObject>(() =>
        {
            const float size = 100;
            var root = new RectObject("Offer").Sized(size, size);
            root.AddRays("Rays", size * 1.7f).Tinted(Theme.Gold);
            var button = root.AddRoundButton("Open", "ui/clear", null, size, color);
            button.Icon.Sized(size * 0.7f, size * 0.7f).Sprite = icon;
            button.Label.Styled(TextStyle.Gold with { Size = 24 }).Sized(150, 34);
            return root;
        });
}
