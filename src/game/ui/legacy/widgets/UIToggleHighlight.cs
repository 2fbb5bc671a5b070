namespace Hexhold.UI;

/// <summary>Copies the label of a chosen item to a header.</summary>
public sealed class UIToggleHighlight : Component
{
    public Label selectedText = null!;
    public Label itemLabelText = null!;

    public void Selected() => selectedText.Text = itemLabelText.Text;
}
