namespace Hexhold.Animation;

/// <summary>An authored local position and scale.</summary>
public sealed class TransformData
{
    public Vector3 position;
    public Vector3 scale = Vector3.One;
}
