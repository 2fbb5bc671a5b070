namespace Hexhold.UI;

/// <summary>The material of a sprite, as an instance of its own.</summary>
public sealed class SpriteRendererMaterial : MaterialAdapter
{
    private Material? _instance;

    private SpriteRenderer Target => field ??= Object.Require<SpriteRenderer>();

    public override Material material
    {
        get => _instance != null && _instance == Target.Material ? _instance : _instance = Target.OwnMaterial();
        set => Target.Material = value;
    }
}
