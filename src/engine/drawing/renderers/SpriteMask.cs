namespace Hexhold.Engine;

/// <summary>An upright rectangle around its object; a sprite that names it is drawn only inside.</summary>
public sealed class SpriteMask : Component
{
    /// <summary>In world units.</summary>
    public Vector2 Size { get; set; } = Vector2.One;

    public Rect Area => new(Position.XY - Size / 2, Size);

    /// <summary>The rectangle in another object's coordinates.</summary>
    internal Rect AreaIn(SceneObject other)
    {
        var min = other.InverseTransformPoint(Area.Min.ToVector3()).XY;
        return new Rect(min, other.InverseTransformPoint(Area.Max.ToVector3()).XY - min);
    }
}
