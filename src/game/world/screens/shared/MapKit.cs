namespace Hexhold.WorldScreens;

/// <summary>The few widgets that the map screens add to the common kit.</summary>
public static class MapKit
{
    /// <summary>The width of a section in a hex's or a town building's popup.</summary>
    public const float PageWidth = 600;

    /// <summary>A heading with a rule under it.</summary>
    public static Label AddSection(this RectObject parent, string name, string key, float width = PageWidth)
    {
        var section = parent.AddRect(name).Sized(width, 44);
        section.AddImage("Rule", "ui/divider").Sized(width, 6).Anchor(Align.Bottom);
        return section.AddText("Title", key, TextStyle.Body, width, Align.Left).Anchor(Align.Top);
    }

    /// <summary>Two lines that tell the player what to do next.</summary>
    public static Label AddAdvice(this RectObject parent, string key, float width = PageWidth) =>
        parent.AddParagraph("Advice", key, TextStyle.Small with { Size = 24 }, width, 64);

    /// <summary>Advice over the map, on a dark plate.</summary>
    public static Label AddCallout(this RectObject parent, string name, string key, float width, float height = 56)
    {
        var plate = parent.AddPanel(name, "ui/navy_inset", width, height);
        plate.Require<Image>().Alpha = 0.88f;

        // Larger than a window's text, since what floats over a hex shrinks as the camera draws back.
        return plate.AddParagraph("Text", key, TextStyle.Button, width - 28, height - 10);
    }
}
