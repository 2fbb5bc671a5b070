namespace Hexhold.UI;

/// <summary>A duration and a curve that views hand to their tweens.</summary>
public sealed class EaseParameters(float duration = 1f, Ease ease = Ease.Linear)
{
    public const float DefaultOvershoot = 1.70158f;

    public float duration = duration;
    public Ease ease = ease;

    /// <summary>Setting 0 asks for the usual overshoot.</summary>
    public float overshootOrAmplitude
    {
        get => field == 0f ? DefaultOvershoot : field;
        set;
    }

    /// <summary>0 is the usual period.</summary>
    public float period { get; set; }

    /// <summary>Applies the curve, but not the duration.</summary>
    public T SetEaseForTweener<T>(T tweener)
        where T : Tween
    {
        tweener.SetEase(ease, overshootOrAmplitude, period);
        return tweener;
    }

    public EaseParameters Clone() => (EaseParameters)MemberwiseClone();
}
