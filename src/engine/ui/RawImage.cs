namespace Hexhold.Engine;

/// <summary>Draws a pixel or render texture; nothing without one.</summary>
public class RawImage : Graphic
{
    public Texture? Texture { get; set; }

    /// <summary>The shown part, in shares of the texture.</summary>
    public Rect UvRect { get; set; } = new(0, 0, 1, 1);

    public override void Draw(DrawList list)
    {
        if (Texture is not null && list.SetPaint(Color, Material))
            list.AddRect(Texture, Rect.LocalRect, UvRect);
    }
}
