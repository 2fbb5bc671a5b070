namespace Hexhold.UI;

/// <summary>The colour, text and icon of the button on its object.</summary>
public sealed class UIButton : ColoredView
{
    internal Image? _iconImage;

    public Sprite? icon
    {
        get => _iconImage?.Sprite;
        set => _iconImage?.Sprite = value;
    }

    public void AddListener(Action action) => Object.Require<Button>().Clicked += action;
}
