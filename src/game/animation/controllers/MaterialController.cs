/*
 * Blends timed tints into one colour and paints it on the sprites of an animator's states through
 * a shared material. AnimateEffect sets an end time for a kind, starting the clock if needed. Each
 * AnimationUpdate advances that clock, computes every kind's tint and passes the strongest
 * channels on. When no kind is left it calls Stop, which restores the sprites. Initialize with an
 * animator has to come first.
 */
using static Hexhold.Animation.Limits.Const;

namespace Hexhold.Animation;

/// <summary>Tints and outlines an animator's sprites while timed effects run; of overlapping ones the strongest channels win.</summary>
public sealed class MaterialController : PlayableBase
{
    private const int _numFX = (int)MaterialFXTypes.EnumLength;

    internal static readonly Color _zeroColor = Color.Clear;

    /// <summary>By kind; 0 when the kind is not running.</summary>
    private readonly int[] _fxEndTime = new int[_numFX];

    /// <summary>By kind: the tint, with the strength of the outline as its alpha.</summary>
    private readonly Color[] _fxColorize = new Color[_numFX];
    private AtlasAnimator _atlasAnimator = null!;
    private Material _ColorizeAndOutlineMaterial = null!;
    private MaterialFXParams[] _MaterialEffects = [];
    private bool _isColorizeAndOutlineMaterial;
    /// <summary>
    /// The colour last sent to the sprites; ColorizeAndOutline skips the repaint while it stays the
    /// same.
    /// </summary>
    private Color _finalColor;
    /// <summary>
    /// Milliseconds since Play, the clock against which the end times are measured.
    /// </summary>
    private int _time;

    public bool Initialize(AtlasAnimator atlasAnimator)
    {
        // Must precede the assignment below, so that tinted sprites of the former animator are
        // restored. On the first call the material flag is false and the null animator is not
        // touched.
        Stop();
        _atlasAnimator = atlasAnimator;
        _ColorizeAndOutlineMaterial = AASettings.Current.ColorizeAndOutlineMaterial!;
        _MaterialEffects = AASettings.Current.MaterialEffects;
        return base.Initialize();
    }

    public override bool Initialize() => LOG.RaiseError(this, "Default Initialize() not supported.");

    public override bool Play()
    {
        if (!isReady)
            return LOG.RaiseError(this, "Not ready to Play.");
        // The clock restarts at 0, so end times from an earlier run would otherwise keep their
        // kinds alive.
        ClearFXStates();
        _time = 0;
        return base.Play();
    }

    public override bool Stop()
    {
        _finalColor = _zeroColor;
        if (_isColorizeAndOutlineMaterial)
            SetMaterial(false);
        return base.Stop();
    }

    /// <summary>Starts or restarts a tint. A negative duration is the kind's own; 0 ends it at the next update.</summary>
    public void AnimateEffect(MaterialFXTypes fxType, float durationInSeconds = UninitializedFloat)
    {
        // Play clears the end times, so it must run before the new one is set; while already
        // playing, other kinds carry on.
        if (!isPlaying && !Play())
            return;
        var duration =
            durationInSeconds < 0 ? _MaterialEffects[(int)fxType].intDuration : AATime.ToInt(durationInSeconds);
        // At time 300 a duration of 500 ends at 800; restarting it at 600 moves the end to 1100.
        _fxEndTime[(int)fxType] = _time + duration;
    }

    public void AnimationUpdate(int deltaTime)
    {
        _time += deltaTime;
        var isAnyActive = false;
        for (var kind = 0; kind < _numFX; kind++)
        {
            var remaining = _fxEndTime[kind] - _time;
            if (remaining <= 0)
            {
                _fxEndTime[kind] = 0;
                _fxColorize[kind] = _zeroColor;
                continue;
            }
            var effect = _MaterialEffects[kind];
            // The multiplication below scales alpha too, so an outlined effect at intensity 0.5
            // carries an outline strength of 0.5.
            var fullStrength = effect.ColorizeSprites.WithAlpha(effect.OutlineSprites ? 1 : 0);
            _fxColorize[kind] = fullStrength * effect.IntensityAt(remaining);
            isAnyActive = true;
        }
        if (!isAnyActive)
        {
            Stop();
            return;
        }
        if (!_isColorizeAndOutlineMaterial)
            SetMaterial(true);
        ColorizeAndOutline();
    }

    public void ClearFXStates()
    {
        Array.Clear(_fxEndTime);
        Array.Clear(_fxColorize);
    }

    public void SetMaterial(bool isColorizeAndOutlineNeeded)
    {
        // The flag is set before the loop because SetMaterialForState reads it to choose between
        // tinting and restoring.
        _isColorizeAndOutlineMaterial = isColorizeAndOutlineNeeded;
        foreach (var state in _atlasAnimator.AnimationStates)
            SetMaterialForState(state);
    }

    /// <summary>
    /// Stopped states get the material as well, but no colour, since ColorizeAndOutlineState passes
    /// over them.
    /// </summary>
    public void SetMaterialForState(AAState state)
    {
        foreach (var sprite in state.AASprites)
        {
            if (_isColorizeAndOutlineMaterial)
                sprite.SetColorizeAndOutlineMaterial(_ColorizeAndOutlineMaterial);
            else
                sprite.RestoreMaterialAndColor();
        }
        if (_isColorizeAndOutlineMaterial)
            ColorizeAndOutlineState(state);
    }

    public void ColorizeAndOutline()
    {
        // Takes the maximum channel by channel: (0.8, 0, 0, 0) and (0.2, 0.5, 0, 1) give (0.8,
        // 0.5, 0, 1).
        var color = _zeroColor;
        foreach (var tint in _fxColorize)
            color = new(
                MathF.Max(color.R, tint.R),
                MathF.Max(color.G, tint.G),
                MathF.Max(color.B, tint.B),
                MathF.Max(color.A, tint.A)
            );
        // A state that starts playing under an unchanged colour is not painted from here; it needs
        // SetMaterialForState or ColorizeAndOutlineState.
        if (color == _finalColor)
            return;
        _finalColor = color;
        foreach (var state in _atlasAnimator.AnimationStates)
            ColorizeAndOutlineState(state);
    }

    public void ColorizeAndOutlineState(AAState state)
    {
        if (!state.isPlaying)
            return;
        foreach (var sprite in state.AASprites)
            sprite.ColorizeAndOutline(_finalColor);
    }

    /// <summary>Gives a renderer that belongs to no state, such as a hero model's, the present look.</summary>
    internal void Paint(Renderer renderer, Color ownColor)
    {
        // With no tint active the material becomes null and the caller's colour is used, as
        // nothing is recorded here for such a renderer.
        renderer.Material = _isColorizeAndOutlineMaterial ? _ColorizeAndOutlineMaterial : null;
        renderer.Color = _isColorizeAndOutlineMaterial ? _finalColor : ownColor;
    }
}
