/*
 * Turns a value and its maximum into a slider position and a caption, and switches on an extra
 * image once the bar is full.
 */
namespace Hexhold.UI;

/// <summary>A captioned bar on a slider.</summary>
public sealed class UIProgressBar_Old : ValueBar
{
    internal Slider _progressBar = null!;
    internal Image? _fillFull;
    public bool useSliderMinValueAsZero;

    public override float Value
    {
        get => _progressBar.Value;
        set => _progressBar.Value = useSliderMinValueAsZero && value <= 0f ? _progressBar.Min : value;
    }

    /// <summary>A fill below <paramref name="minShow"/> shows as empty.</summary>
    public void SetData(int value, int valueMax, float minShow = 0f)
    {
        SetData(Share(value, valueMax), Caption(value, valueMax));
        // With minShow at 0.05, 3 of 100 gives 0.03 and is drawn empty, while the caption still
        // reads 3 / 100.
        if (Value < minShow)
            _progressBar.Value = 0f;
        _fillFull?.Enabled = Value >= 1f;
    }

    public override void SetMax(string maxText)
    {
        base.SetMax(maxText);
        _fillFull?.Enabled = true;
    }
}
