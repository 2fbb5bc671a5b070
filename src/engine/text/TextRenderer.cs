namespace Hexhold.Engine;

/// <summary>Draws a text in the scene, around its object.</summary>
public sealed class TextRenderer : Renderer
{
    private readonly TextLayout _layout = new();

    public string Text { get; set; } = "";

    /// <summary>In world units.</summary>
    public float FontSize { get; set; } = 1;

    public FontWeight Weight { get; set; }

    /// <summary>Which part of the text lies at the object.</summary>
    public Align Align { get; set; }

    /// <summary>The thickness of the outline, in world units.</summary>
    public float Outline { get; set; }

    public Color OutlineColor { get; set; } = Label.DefaultOutlineColor;

    /// <summary>Faces the camera whatever the object's rotation.</summary>
    public bool Billboard { get; set; }

    public override Bounds Bounds =>
        Bounds.Around(new Rect(-Arranged.Extent * Align.Share, Arranged.Extent), Object.ToWorld);

    private TextLayout Arranged =>
        _layout.Arrange(new TextStyle(Text, FontSize, FontSize, Weight, false, 1, Vector2.Zero));

    public override void Draw(DrawList list, Camera camera)
    {
        Place(list, camera, Billboard);
        Arranged.Draw(list, default, Align, this, Outline, OutlineColor);
    }
}
