namespace Hexhold.UI;

/// <summary>A labelled view that picks its sprite and the outline of its text by a colour.</summary>
public abstract class ColoredView : Component
{
    internal Image? _colorImage;
    internal Label? _label;

    /// <summary>By <see cref="UIColor"/>; a colour past the end takes the first entry.</summary>
    internal IReadOnlyList<Sprite> _listSprites = [];

    /// <summary>The label's outline, listed like the sprites.</summary>
    internal IReadOnlyList<Color> _listTextMats = [];

    public UIColor color
    {
        get;
        set
        {
            field = value;
            if (_listSprites.Count > 0)
                _colorImage?.Sprite = Pick(_listSprites);
            if (_listTextMats.Count > 0)
                _label?.OutlineColor = Pick(_listTextMats);
        }
    }

    public string text
    {
        get => _label?.Text ?? "";
        set => _label?.Text = value;
    }

    private T Pick<T>(IReadOnlyList<T> list) => list[(int)color < list.Count ? (int)color : 0];
}
