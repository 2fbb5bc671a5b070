/*
 * Shows, hides and moves a spotlight through three values, each with a tween of its own:
 * brightness, thickness and position. RunCommand turns a command into a brightness and a thickness
 * change, which is applied at once or faded. Brightness multiplies the sprites' initial alphas and
 * thickness their initial scales, so OnCreate must record those before anything is applied. When
 * either value is brought to zero the object is deactivated, and State is read from that flag.
 * Each applied change marks the screen mask dirty, because the spot cuts it.
 */
namespace Hexhold.Tutoring;

/// <summary>A spotlight on the battlefield: a beam, and a spot that also cuts the mask. It runs on real time.</summary>
public sealed partial class TutorProjectorView : Component
{
    internal SpriteRenderer _beam = null!;
    internal SpriteRenderer _spot = null!;

    /// <summary>Emitters whose shape is as high as the thickness says.</summary>
    internal List<ParticleSystem> _preserveShapeAspect = [];
    internal FadeColorAdapters? _extraFadingObjects;
    internal float _thicknessTransitionTime = 0.5f;
    internal Ease _thicknessEase = Ease.Linear;
    internal float _brightnessTransitionTime = 0.5f;
    internal Ease _brightnessEase = Ease.Linear;
    internal float _moveDuration = 1;
    internal Ease _moveEase = Ease.Linear;

    private float _currentBrightness = 1;
    private float _currentThickness = 1;
    private float _initialBeamAlpha;
    private float _initialSpotAlpha;
    private Vector3 _initialProjectorScale;
    private Vector3 _initialSpotScale;
    /// <summary>
    /// The three tweens are null until OnCreate has found both sprites, and the setters and tween
    /// methods need them.
    /// </summary>
    private Tween<float> _brightnessTweener = null!;
    private Tween<float> _thicknessTweener = null!;
    private Tween<Vector3> _positionTweener = null!;

    public enum Commands
    {
        HideImmediately,
        HideSmoothly,
        ShowImmediately,
        ShowSmoothly,
    }

    public enum States
    {
        Hidden,
        Visible,
    }

    public States State => Object.ActiveSelf ? States.Visible : States.Hidden;

    public static void Error(string msg) => Log.Error($"{nameof(TutorProjectorView)}: {msg}");

    public float GetBrightness() => _currentBrightness;

    public float GetThickness() => _currentThickness;

    /// <summary>Negative times stand for the view's own.</summary>
    public void RunCommand(
        Commands cmd,
        float brightness,
        float thickness,
        float brightnessTransitionTime,
        float thicknessTransitionTime
    )
    {
        // An undefined value would otherwise pass for an immediate hide.
        if (!Enum.IsDefined(cmd))
        {
            Error($"Command not implemented: {cmd}");
            return;
        }
        var shows = cmd is Commands.ShowImmediately or Commands.ShowSmoothly;
        var isSmooth = cmd is Commands.HideSmoothly or Commands.ShowSmoothly;
        // Brightness goes first, because an immediate show relies on SetBrightness to activate the
        // object; SetThickness does not do so.
        TweenBrightnessTo(shows ? brightness : 0, isSmooth ? brightnessTransitionTime : 0, _brightnessEase);
        TweenThicknessTo(shows ? thickness : 0, isSmooth ? thicknessTransitionTime : 0, _thicknessEase);
    }

    public void HideImmediately() => RunCommand(Commands.HideImmediately, 0, 0, 0, 0);

    public void SetBrightness(float value)
    {
        if (value != 0)
            EnableSceneObject();
        // A fade still running would overwrite the value on its next frame.
        _brightnessTweener.Pause();
        ApplyBrightness(value);
        DisableSceneObjectIfZeroBrightness();
    }

    public void SetThickness(float value)
    {
        _thicknessTweener.Pause();
        ApplyThickness(value);
        DisableSceneObjectIfZeroThickness();
    }

    public void TweenBrightnessTo(float brightness, float transitionTime, Ease ease)
    {
        // With the default of 0.5, a time of -1 fades over half a second, while 0 applies the
        // value at once.
        var seconds = transitionTime < 0 ? _brightnessTransitionTime : transitionTime;
        if (seconds <= 0)
            SetBrightness(brightness);
        else
            Fade(_brightnessTweener.SetEase(ease), _currentBrightness, brightness, seconds);
    }

    public void TweenThicknessTo(float thickness, float transitionTime, Ease ease)
    {
        var seconds = transitionTime < 0 ? _thicknessTransitionTime : transitionTime;
        if (seconds <= 0)
            SetThickness(thickness);
        else
            Fade(_thicknessTweener.SetEase(ease), _currentThickness, thickness, seconds);
    }

    public void SetPosition(Vector3 targetPosition)
    {
        // A glide in progress would otherwise carry the view off again.
        StopMovement();
        MoveTo(targetPosition);
    }

    public void TweenPositionTo(Vector3 targetPosition, float beamThickness, float duration)
    {
        var seconds = duration < 0 ? _moveDuration : duration;
        // Gets the move's resolved time and _moveEase, so the beam changes shape in step with the
        // move and not over _thicknessTransitionTime.
        TweenThicknessTo(beamThickness, seconds, _moveEase);
        if (seconds <= 0)
            SetPosition(targetPosition);
        else
            _positionTweener.Run(Position, targetPosition, seconds);
    }

    public void StopMovement() => _positionTweener.Pause();

    public void PauseTweeners()
    {
        _brightnessTweener.Pause();
        _thicknessTweener.Pause();
        StopMovement();
    }

    /// <summary>Hands the view to the present scene, to be unloaded with it.</summary>
    public void ClearKeepAcrossScenesFlag()
    {
        var parent = Object.Parent;
        // The detour under the main camera's object is what brings the view into the present
        // scene; the old parent is then restored.
        Object.SetParent(Camera.Main?.Object);
        Object.SetParent(parent);
    }

    protected override void OnCreate()
    {
        if (_beam is null || _spot is null)
        {
            Error("Bad settings.");
            return;
        }

        (_initialBeamAlpha, _initialSpotAlpha) = (_beam.Alpha, _spot.Alpha);
        (_initialProjectorScale, _initialSpotScale) = (Object.LocalScale, _spot.Object.LocalScale);
        Object.KeepAcrossScenes();
        // OnDestroy takes this handler off again, or the event would keep calling a destroyed
        // view.
        Tutor.OnManualStepUnload += HideImmediately;
        _brightnessTweener = KeptTween
            .Of(this, GetBrightness, ApplyBrightness)
            .SetUnscaled()
            .OnComplete(DisableSceneObjectIfZeroBrightness);
        _thicknessTweener = KeptTween
            .Of(this, GetThickness, ApplyThickness)
            .SetUnscaled()
            .OnComplete(DisableSceneObjectIfZeroThickness);
        _positionTweener = KeptTween.Of(this, () => Position, MoveTo).SetUnscaled().SetEase(Ease.InOutCubic);
        // Comes last, since it pauses the tweens and multiplies the initial values, all of which
        // must be set by now.
        HideImmediately();
    }

    protected override void OnDestroy() => Tutor.OnManualStepUnload -= HideImmediately;

    private void EnableSceneObject() => Object.SetActive(true);

    private void DisableSceneObject() => Object.SetActive(false);

    private void DisableSceneObjectIfZeroBrightness()
    {
        // Runs after a direct set and when a fade completes, so a view that is fading out stays
        // active until it is dark.
        if (_currentBrightness <= 0)
            DisableSceneObject();
    }

    private void DisableSceneObjectIfZeroThickness()
    {
        if (_currentThickness == 0)
            DisableSceneObject();
    }

    private void Fade(Tween<float> tween, float from, float to, float seconds)
    {
        // A fade to zero must not wake a view that is already hidden.
        if (to != 0)
            EnableSceneObject();
        // Callers pass the current value as the start, so a fade that interrupts another goes on
        // without a jump.
        tween.Run(from, to, seconds);
    }

    private void MoveTo(Vector3 position)
    {
        Position = position;
        TutorScreenMaskRenderer.SetDirty();
    }

    private void ApplyBrightness(float value)
    {
        // A brightness of 0.5 brings a beam with an initial alpha of 0.17 to 0.085. The extra
        // objects get the plain value, 0.5, with no initial alpha of their own counted in.
        _currentBrightness = value;
        (_beam.Alpha, _spot.Alpha) = (_initialBeamAlpha * value, _initialSpotAlpha * value);
        _extraFadingObjects?.SetAlpha(value);
        TutorScreenMaskRenderer.SetDirty();
    }

    private void ApplyThickness(float value)
    {
        _currentThickness = value;
        // Narrows the beam and, as its child, the spot; heights are untouched by this.
        Object.LocalScale = _initialProjectorScale.WithX(_initialProjectorScale.X * value);
        // The spot's width already follows its parent, so scaling its height by the same value
        // keeps its proportions: at 0.5 it is half as wide and half as high.
        _spot.Object.LocalScale = _initialSpotScale.WithY(_initialSpotScale.Y * value);
        foreach (var particles in _preserveShapeAspect)
        {
            // The changed shape is a copy, so it has to be assigned back. Its height becomes the
            // thickness itself, not a multiple of an earlier height.
            if (particles.Shape is { } shape)
                particles.Shape = shape with { Scale = shape.Scale.WithY(value) };
        }
        TutorScreenMaskRenderer.SetDirty();
    }
}
