/*
 * Tweens the intensity of the material from whatever it is now, so a change of focus halfway goes
 * on without a jump. Focus and UnFocus tell the linked decorator first and then share TweenTo.
 * That makes the tween on first use and runs the same one again afterwards.
 */
namespace Hexhold.UI;

/// <summary>Brightens the material of its object while that is in focus.</summary>
public sealed class ShineDecorator : Component
{
    private const float TWEEN_DURATION = 0.5f;
    private const string INTENSITY = "_Intensity";
    private const float FocusedIntensity = 1.5f;
    private const float NormalIntensity = 1f;

    public ShineDecorator? shineDecorator;

    private Tween<float>? _tween;

    private MaterialAdapter adapter => field ??= Object.Require<MaterialAdapter>();

    private float Intensity
    {
        get => adapter.material.GetFloat(INTENSITY);
        set => adapter.material.SetFloat(INTENSITY, value);
    }

    protected override void OnCreate() => Intensity = NormalIntensity;

    public void Focus(float intensity = FocusedIntensity)
    {
        // The link gets no argument, so it goes to its own default of 1.5 whatever intensity was
        // asked for here.
        shineDecorator.OrNull()?.Focus();
        TweenTo(intensity);
    }

    public void UnFocus(float originIntensity = NormalIntensity)
    {
        shineDecorator.OrNull()?.UnFocus();
        TweenTo(originIntensity);
    }

    private void TweenTo(float intensity)
    {
        _tween ??= KeptTween.Of(this, () => Intensity, value => Intensity = value);
        _tween.Run(Intensity, intensity, TWEEN_DURATION);
    }
}
