namespace Hexhold.Engine;

/// <summary>Anything drawn in a colour: a renderer in the scene or a graphic on a canvas.</summary>
public abstract class Visual : Component
{
    private Material? _ownMaterial;

    public Color Color { get; set; } = Color.White;

    public float Alpha
    {
        get => Color.A;
        set => Color = Color.WithAlpha(value);
    }

    /// <summary>Null is plain drawing. Materials are shared: to change this one alone, see <see cref="OwnMaterial"/>.</summary>
    public Material? Material { get; set; }

    public Shading Shading => Material?.Shading ?? Shading.Normal;

    /// <summary>The material, replaced by a copy first unless it is that copy already.</summary>
    public Material OwnMaterial()
    {
        if (_ownMaterial is null || _ownMaterial != Material)
            Material = _ownMaterial = Material?.Clone() ?? new Material();
        return _ownMaterial;
    }
}
