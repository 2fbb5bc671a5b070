namespace Hexhold.Tests;

/// <summary>A camera on a square of one unit, and what it draws there, pixel by pixel.</summary>
public abstract class PictureTest : EngineTest
{
    private const int Side = 8;

    protected PictureTest() =>
        Eye = SceneObject.Create("Eye").Add(new Camera { Orthographic = true, OrthographicSize = 0.5f });

    protected Camera Eye { get; }

    /// <summary>A white sprite that fills the view.</summary>
    protected static SpriteRenderer Square()
    {
        var white = new PixelTexture(Side, Side);
        Array.Fill(white.Pixels, byte.MaxValue);
        return SceneObject.Create("Square").Add(new SpriteRenderer { Sprite = Sprite.FromTexture(white, Side) });
    }

    /// <summary>The pixel at shares of a texture's width and height, as "RRGGBBAA".</summary>
    protected static string PixelOf(PixelTexture texture, float x, float y) =>
        Convert.ToHexString(
            texture.Pixels,
            ((int)(y * texture.Height) * texture.Width + (int)(x * texture.Width)) * 4,
            4
        );

    protected string Seen(float x = 0.5f, float y = 0.5f)
    {
        var picture = new PixelTexture(Side, Side);
        Graphics.DrawNow(Eye, picture);
        return PixelOf(picture, x, y);
    }
}
