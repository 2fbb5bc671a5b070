namespace Hexhold.UI;

/// <summary>The material of a sprite, as an instance of its own.</summary>
public sealed class SpriteRendererMaterial : MaterialAdapter
{
    private SpriteRenderer Target => field ??= Object.Require<SpriteRenderer>();

    public override Material material
    {
        get => Target.OwnMaterial();
        set => Target.Material = value;
    }
}
