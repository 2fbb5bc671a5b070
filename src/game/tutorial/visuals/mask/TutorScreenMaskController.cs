/*
 * Holds the mask's image and drives its alpha. Init has to succeed first, as it finds the image
 * and makes sure of the renderer. TransitMaskState then notes the two ends of a fade,
 * AnimateMaskTransition must be called from outside while it runs, and FinalizeMaskTransition
 * settles it. The state in force and the state asked for are kept apart, since they differ during
 * a fade-out.
 */
namespace Hexhold.Tutoring;

/// <summary>The dim over the screen: fades it on the tutorial's clock and reports the taps that it catches.</summary>
public sealed class TutorScreenMaskController : Component, IPointerClickHandler
{
    private const float NoFade = -1;

    internal Image _maskImage = null!;

    private float _maskStartTime;
    /// <summary>
    /// While this is NoFade, the end counts as past, so AnimateMaskTransition goes to
    /// FinalizeMaskTransition, which returns without touching the image.
    /// </summary>
    private float _maskEndTime = NoFade;
    private float _maskStartAlpha;
    private float _maskEndAlpha;
    private ScreenMaskStates _currentMaskState;
    private ScreenMaskStates _targetMaskState;
    private bool _filterRaycastsOnly;

    public float currentMaskAlpha => GetMaskAlpha();

    /// <summary>True also while it fades out, and while it only filters clicks.</summary>
    public bool isMaskEnabled => _currentMaskState != ScreenMaskStates.Off;

    public bool Init()
    {
        if (!TutorScreenMaskRenderer.Initialize())
            return false;

        _maskImage ??=
            Get<Image>()
            ?? throw new InvalidOperationException($"{nameof(TutorScreenMaskController)}: Image component missing.");
        _maskImage.RaycastTarget = true;
        _maskImage.Sprite = TutorScreenMaskRenderer.instance!.Picture;
        TransitMaskState(ScreenMaskStates.Off, 0, 0, filterRaycastsOnly: false);
        return true;
    }

    public void ApplyScreenMaskParams(ScreenMaskParams smp)
    {
        var defaults = TutorScreenMaskRenderer.instance!;
        TransitMaskState(
            smp.MaskState,
            smp.OverrideAlpha ? smp.MaskAlpha : defaults.MaskAlpha,
            smp.OverrideTime ? smp.TransitionTime : defaults.TransitionTime,
            smp.FilterRaycastsOnly
        );
    }

    public void TransitMaskState(
        ScreenMaskStates newMaskState,
        float newMaskAlpha,
        float transitionTime,
        bool filterRaycastsOnly
    )
    {
        _filterRaycastsOnly = filterRaycastsOnly && newMaskState == ScreenMaskStates.Enabled;
        // Starting from the present alpha avoids a jump when a fade is interrupted: switched off
        // at 0.25 on its way to 0.5, the mask fades from 0.25 to 0.
        _maskStartAlpha = GetMaskAlpha();
        _maskEndAlpha = newMaskState switch
        {
            ScreenMaskStates.Off => 0,
            ScreenMaskStates.Enabled => _filterRaycastsOnly ? 0 : newMaskAlpha,
            ScreenMaskStates.KeepCurrent => _maskStartAlpha,
            _ => throw new NotImplementedException($"{nameof(newMaskState)}={newMaskState}"),
        };
        _targetMaskState = newMaskState;
        // For KeepCurrent both ends are the present alpha, so finishing at once freezes a running
        // fade where it stands.
        if (transitionTime <= 0 || _filterRaycastsOnly || newMaskState == ScreenMaskStates.KeepCurrent)
        {
            FinalizeMaskTransition(force: true);
            return;
        }

        (_maskStartTime, _maskEndTime) = (Tutor.tutorTime, Tutor.tutorTime + transitionTime);
        // The image must be on before a fade-in can be seen. For Off the switch waits until the
        // fade has ended, or the dim would vanish at once.
        if (newMaskState == ScreenMaskStates.Enabled)
            SetTargetMaskState();
    }

    public void AnimateMaskTransition()
    {
        if (_maskEndTime <= Tutor.tutorTime)
            FinalizeMaskTransition(force: false);
        else
            SetMaskAlpha(
                Maths.Lerp(
                    _maskStartAlpha,
                    _maskEndAlpha,
                    Maths.InverseLerp(_maskStartTime, _maskEndTime, Tutor.tutorTime)
                )
            );
    }

    /// <summary>
    /// Without force, it acts only if a fade is under way; with force, it also applies a change
    /// that had none.
    /// </summary>
    public void FinalizeMaskTransition(bool force)
    {
        if (!force && _maskEndTime == NoFade)
            return;
        _maskEndTime = NoFade;
        SetTargetMaskState();
        SetMaskAlpha(_maskEndAlpha);
    }

    public void OnPointerClick(PointerEvent e) => Tutor.instance?.SendTutorMaskClicked();

    private float GetMaskAlpha() => _maskImage.Alpha;

    private void SetMaskAlpha(float alpha) => _maskImage.Alpha = alpha;

    private void SetTargetMaskState()
    {
        // KeepCurrent is a request and not a state to be in, so the current state is only ever Off
        // or Enabled.
        if (_targetMaskState == ScreenMaskStates.KeepCurrent)
            return;
        _currentMaskState = _targetMaskState;
        // When only filtering, the state is Enabled but the image is off, hence no dim and no
        // taps.
        _maskImage.Enabled = isMaskEnabled && !_filterRaycastsOnly;
    }
}
