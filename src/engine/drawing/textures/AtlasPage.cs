namespace Hexhold.Engine;

/// <summary>A baked picture file with premultiplied alpha and its top row first.</summary>
public sealed class AtlasPage(string path, int width, int height) : Texture(width, height)
{
    public string Path { get; } = path;
}
