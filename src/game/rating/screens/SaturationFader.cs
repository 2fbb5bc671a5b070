namespace Hexhold.Rating;

/// <summary>Takes the colour out of an element. Grey has no degrees, so a fade pales it and turns it grey half-way.</summary>
public sealed class SaturationFader : Component
{
    private const float PaleAlpha = 0.8f;

    private float _saturation = 1;
    private Tween<float>? _tween;

    public void FadeTo(float saturation, float seconds = 0)
    {
        _tween?.Pause();
        if (seconds > 0)
            (_tween ??= KeptTween.Progress(this, Show).SetUnscaled()).Run(_saturation, saturation, seconds);
        else
            Show(saturation);
    }

    private void Show(float saturation)
    {
        _saturation = saturation;
        var group = Object.GetOrAdd<AlphaGroup>();
        (group.Grey, group.Alpha) = (saturation < 0.5f, Maths.Lerp(PaleAlpha, 1, saturation));
    }
}
