namespace Hexhold.UI;

/// <summary>Sizes an effect by a factor of its base scale.</summary>
public sealed class CustomTransformScaler : Component
{
    public Vector3 BaseScale { get; set; } = Vector3.One;

    public void SetScale(Vector3 newScale) => Object.LocalScale = BaseScale * newScale.WithZ(1f);
}
