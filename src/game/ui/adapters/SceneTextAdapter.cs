namespace Hexhold.UI;

/// <summary>A text drawn in the scene.</summary>
public sealed class SceneTextAdapter : TextAdapter
{
    private TextRenderer Target => field ??= Object.Require<TextRenderer>();

    public override string text
    {
        get => Target.Text;
        set => Target.Text = value;
    }
}
