/*
 * Keeps a plain value that UIProgressBar writes to the slider and UISlider reads from it, and
 * hides the icon's object when no sprite is set.
 */
namespace Hexhold.UI;

/// <summary>A coloured slider with an optional icon.</summary>
public abstract class ColoredSlider : ColoredView
{
    public float value;
    internal Slider _slider = null!;
    internal Image? _iconImage;

    public Sprite? icon
    {
        get;
        set
        {
            field = value;
            _iconImage?.Sprite = value;
            _iconImage?.Object.SetActive(value != null);
        }
    }
}
