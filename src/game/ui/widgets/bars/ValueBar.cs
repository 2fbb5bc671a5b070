namespace Hexhold.UI;

/// <summary>A bar with a caption such as "3 / 10".</summary>
public abstract class ValueBar : Component
{
    internal Label? _label;

    /// <summary>The fill, from 0 to 1.</summary>
    public abstract float Value { get; set; }

    public void SetData(float value, float valueMin, float valueMax) =>
        SetData(Share(value - valueMin, valueMax - valueMin), Caption(value, valueMax));

    public void SetData(UIProgressData data) => SetData(data.value01, data.text);

    public void SetData(float value01, string text)
    {
        _label?.Text = text;
        Value = value01;
    }

    /// <summary>
    /// Shows any two values; a value above 0 fills the bar as if it were at least <paramref name="min"/>.
    /// </summary>
    public void SetDataShort(object? value, object? valueMax, float min = 0f)
    {
        var (valueText, maxText) = value == null || valueMax == null ? ("0", "0") : ($"{value}", $"{valueMax}");
        var fill =
            float.TryParse(maxText, out var max) && float.TryParse(valueText, out var number)
                ? Share(number > 0f ? MathF.Max(number, min) : number, max)
                : 0f;
        SetData(fill, Caption(valueText, maxText));
    }

    public void SetMax() => SetMax(Texts.Get("MaxLevel"));

    public virtual void SetMax(string maxText) => SetData(1f, maxText);

    protected static float Share(float value, float max) => max > 0f ? value / max : 0f;

    protected static string Caption<T>(T value, T max) => $"{value} / {max}";
}
