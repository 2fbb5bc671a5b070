namespace Hexhold.Units;

/// <summary>A circle on the ground around its object, which the tilted view shows as an ellipse.</summary>
public sealed class EllipseArea : Component
{
    /// <summary>The field is seen at a slant, so every circle on it is this many times wider than high.</summary>
    public const float AspectRatio = 1.4f;

    internal float _radius = 1;

    /// <summary>Half the width.</summary>
    public float Radius
    {
        get => _radius;
        set => _radius = value;
    }

    public float aspectRatio => AspectRatio;
    public SceneObject transformCached => Object;

    public static bool Contains(Vector2 center, float radius, Vector2 point)
    {
        var offset = point - center;
        offset.Y *= AspectRatio;
        return offset.LengthSquared() <= radius * radius;
    }
}
