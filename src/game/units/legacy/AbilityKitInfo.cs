namespace Hexhold.Units;

/// <summary>The look of an ability kit's card.</summary>
public sealed class AbilityKitInfo
{
    public Color color;
    public Sprite? ribbon;
    public Sprite? mainImage;
}
