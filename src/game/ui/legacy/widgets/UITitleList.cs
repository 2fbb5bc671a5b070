/*
 * Passes its text through to a label among its children; without one, reading gives an empty
 * string and writing does nothing.
 */
namespace Hexhold.UI;

/// <summary>The heading of a list.</summary>
public sealed class UITitleList : Component
{
    private Label? Label => field ??= GetInChildren<Label>(true);

    public string text
    {
        get => Label?.Text ?? "";
        set => Label?.Text = value;
    }
}
