namespace Hexhold.UI;

/// <summary>A slider that glides to the progress it is given; without one it fills up.</summary>
public sealed class SliderProgressBar : Component
{
    private const float FirstFillTime = 0.1f;
    private const float GlideTime = 0.5f;

    private Tween<float>? _tween;

    private Slider Slider => field ??= Object.Require<Slider>();

    protected override void OnCreate()
    {
        if (_tween == null)
            Glide(1f, FirstFillTime);
    }

    public void SetProgress(float tProgress) => Glide(Maths.Clamp01(tProgress), GlideTime);

    private void Glide(float to, float duration)
    {
        _tween ??= KeptTween.Of(this, () => Slider.Value, value => Slider.Value = value);
        _tween.Run(Slider.Value, to, duration);
    }
}
