namespace Hexhold.WorldScreens;

/// <summary>A title, with an arrow to the next level when there is one.</summary>
public sealed partial class UIPanelTitleProtect : Component
{
    private Label _labelTitle = null!;
    private Label _labelTitleNext = null!;

    public void Init(string title, string? titleNext)
    {
        _labelTitle.Text = title;
        _labelTitleNext.Object.SetActive(!string.IsNullOrEmpty(titleNext));
        _labelTitleNext.Text = $" › {titleNext}";
    }

    /// <summary>The title while <paramref name="level"/> is being built.</summary>
    public void InitForConstruction(int level) =>
        Init(Numerals.Level(Math.Max(1, level - 1)), level > 1 ? Numerals.Of(level) : null);
}
