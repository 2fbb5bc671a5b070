namespace Hexhold.UI;

/// <summary>A coloured bar that shows either nothing or a visible sliver when it is nearly empty.</summary>
public sealed class UIProgressBar : ColoredSlider
{
    private const float EmptyUpTo = 0.05f;
    private const float Sliver = 0.1f;

    internal SceneObject? _shine1;
    internal SceneObject? _shine2;

    public bool shine
    {
        get;
        set
        {
            field = value;
            _shine1?.SetActive(value);
            _shine2?.SetActive(value);
        }
    }

    protected override void Update() => _slider.Value = value <= EmptyUpTo ? 0f : MathF.Max(value, Sliver);
}
