/*
 * Reads and writes one named colour property on what OwnMaterial returns, asking for it at each
 * access instead of keeping it.
 */
namespace Hexhold.UI;

/// <summary>The tint of a renderer's material.</summary>
public sealed class RendererColor : TargetColorAdapter<Renderer>
{
    public const string COLOR_VAR_NAME = "_TintColor";

    private Material Material => Target.OwnMaterial();

    public override Color color
    {
        get => Material.GetColor(COLOR_VAR_NAME);
        set => Material.SetColor(COLOR_VAR_NAME, value);
    }
}
