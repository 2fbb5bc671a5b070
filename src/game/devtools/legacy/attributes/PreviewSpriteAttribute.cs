namespace Hexhold.DevTools;

/// <summary>Asks an editor to show the picture of a sprite field.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class PreviewSpriteAttribute : Attribute
{
    public float height = 100;
    public bool underField;
}
