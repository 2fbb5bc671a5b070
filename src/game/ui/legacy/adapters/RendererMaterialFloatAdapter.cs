/*
 * Looks the renderer up once, then reads and writes the named float on what OwnMaterial returns,
 * keeping no copy of the value.
 */
namespace Hexhold.UI;

/// <summary>A float property of a renderer's material.</summary>
public sealed class RendererMaterialFloatAdapter : FloatAdapter
{
    internal string _variableName = "";

    private Renderer Target => field ??= Object.Require<Renderer>();
    private Material Material => Target.OwnMaterial();

    public override float variable
    {
        get => Material.GetFloat(_variableName);
        set => Material.SetFloat(_variableName, value);
    }
}
