namespace Hexhold.Engine;

/// <summary>A run of quads that the host draws with one call.</summary>
public record struct DrawBatch
{
    /// <summary>Null only for text while no font is baked.</summary>
    public Texture? Texture;

    /// <summary>Whether any quad is text or grey, which needs the slower shader.</summary>
    public bool HasEffects;

    /// <summary>The part of the screen that may be drawn on.</summary>
    public Rect Clip;

    public Matrix4x4 ViewProjection;
    public int FirstQuad;
    public int QuadCount;
}
