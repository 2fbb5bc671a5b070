namespace Hexhold.Animation;

/// <summary>The look and timing of one kind of tint.</summary>
public sealed class MaterialFXParams
{
    public MaterialFXTypes FXType;
    public bool OutlineSprites;
    public Color ColorizeSprites;
    public float Duration = 1;
    public float FadeTime = 0.5f;

    /// <summary>How often the tint pulses as it ends.</summary>
    public int NumFades = 1;

    /// <summary>The lowest intensity of every fade but the last.</summary>
    public float InterFadeIntensity = 0.5f;

    public int intDuration { get; private set; }
    public int intFadeTime { get; private set; }
    public int intTotalFadeTime { get; private set; }

    public bool Initialize(MaterialFXTypes fxType)
    {
        if (Duration < FadeTime * NumFades)
            return AASettings.Current.RaiseError(
                $"Material Effect \"{FXType}\" incorrect time settings: Duration < FadeTime * NumFades"
            );
        intDuration = AATime.ToInt(Duration);
        intFadeTime = AATime.ToInt(FadeTime);
        intTotalFadeTime = NumFades * intFadeTime;
        return true;
    }

    /// <summary>The strength of the tint with so many milliseconds left.</summary>
    internal float IntensityAt(int remaining)
    {
        if (remaining >= intTotalFadeTime)
            return 1;
        var fade = remaining % intFadeTime / (float)intFadeTime;
        return remaining > intFadeTime ? Maths.Lerp(InterFadeIntensity, 1, fade) : fade;
    }
}
