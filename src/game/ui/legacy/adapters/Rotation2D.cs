namespace Hexhold.UI;

/// <summary>The turn of its object about the view axis, in degrees.</summary>
public sealed class Rotation2D : Component
{
    public float rotation
    {
        get => Object.EulerAngles.Z;
        set => Object.EulerAngles = Object.EulerAngles.WithZ(value);
    }
}
