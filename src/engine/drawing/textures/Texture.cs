namespace Hexhold.Engine;

/// <summary>Pixels that can be drawn. The host makes and drops its own copies as they are needed.</summary>
public abstract class Texture(int width, int height)
{
    public string Name { get; init; } = "";
    public int Width { get; } = width;

    public int Height { get; } = height;
}
