namespace Hexhold.UI;

/// <summary>The alpha of a colour property of a renderer's material.</summary>
public sealed class RendererMaterialColorAlphaToFloatAdapter : FloatAdapter
{
    internal string _variableName = "";

    private Renderer Target => field ??= Object.Require<Renderer>();
    private Material Material => Target.OwnMaterial();

    public override float variable
    {
        get => Material.GetColor(_variableName).A;
        set => Material.SetColor(_variableName, Material.GetColor(_variableName).WithAlpha(value));
    }
}
