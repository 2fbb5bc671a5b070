/*
 * Passes text straight to and from the label, which is looked up at first use.
 */
namespace Hexhold.UI;

/// <summary>The text of a label.</summary>
public class UITextAdapter : TextAdapter
{
    private Label Target => field ??= Object.Require<Label>();

    public override string text
    {
        get => Target.Text;
        set => Target.Text = value;
    }
}
