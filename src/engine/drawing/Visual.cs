namespace Hexhold.Engine;

/// <summary>Anything drawn in a colour: a renderer in the scene or a graphic on a canvas.</summary>
public abstract class Visual : Component
{
    public Color Color { get; set; } = Color.White;

    public float Alpha
    {
        get => Color.A;
        set => Color = Color.WithAlpha(value);
    }

    /// <summary>Null is plain drawing. Materials are shared: clone one before changing it for one user.</summary>
    public Material? Material { get; set; }

    public Shading Shading => Material?.Shading ?? Shading.Normal;
}
