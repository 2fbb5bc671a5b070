/*
 * Plays short scale effects on a scene object by multiplying its scale with factors that depend on
 * time. Initialize records the object's scale, and Play picks an effect, zeroes the clock and
 * subscribes AnimationUpdate. Each update adds its time, asks Factors for the width and height,
 * and writes the result. Once Factors returns null the effect is over, and the controller stops
 * itself.
 */
namespace Hexhold.Animation;

/// <summary>Squashes and stretches an object for a moment, one effect at a time.</summary>
public sealed class ScaleController : PlayableBase
{
    /// <summary>
    /// The effect times are in the same unit as the deltaTime that AnimationUpdate sums up.
    /// </summary>
    private const float DamageTime = 150;
    private const float LandingTime = 250;
    private const float ProducedTime = 500;
    private const float FactoryTime = 300;
    private const float DamageSquash = 0.15f;
    private const float LandingSquash = 0.2f;
    private const float FactorySwell = 0.1f;
    private const float ProducedOvershoot = 1.25f;

    /// <summary>
    /// Indexed by the value of ScaleFXGroups: main building 0, building 0.5, full scale 1, no scale
    /// 0. A change in that enum's order or length needs the same change here.
    /// </summary>
    private static readonly float[] _scaleFxStrengths = [0, 0.5f, 1, 0];

    private int _time;
    private SceneObject? _transform;
    private ScaleFXTypes _fxType;
    private bool _isCacheDisabled;
    private IAnimationUpdater? _animationUpdater;
    private Vector3 _initialScale;
    private float _scaleEffectStrength;

    /// <summary>With the cache disabled, each update scales what the object's scale is by then.</summary>
    public bool Initialize(
        ILoggable? caller,
        IAnimationUpdater? animationUpdater,
        SceneObject? transform,
        bool disableCache
    )
    {
        // Runs before the updater field is replaced, so the callback is taken off the updater it
        // was added to.
        Stop();
        isInitialized = false;
        if (caller == null)
            return LOG.RaiseError(this, "Caller not specified.");
        if (transform == null)
            return LOG.RaiseError(this, "Transform not specified by " + caller.logObjectName);
        _transform = transform;
        _animationUpdater = animationUpdater;
        _isCacheDisabled = disableCache;
        _initialScale = transform.LocalScale;
        return base.Initialize();
    }

    public override bool Initialize() => LOG.RaiseError(this, "Default Initialize() not supported.");

    public float GetScaleFxStrength(ScaleFXGroups group)
    {
        if ((int)group < _scaleFxStrengths.Length)
            return _scaleFxStrengths[(int)group];
        LOG.LogError(this, $"Invalid ScaleFXGroup: {(int)group}");
        return 0;
    }

    public bool Play(ScaleFXTypes fxType, int customFxIndex, float scaleStrength)
    {
        if (!isReady)
            return LOG.RaiseError(this, "Not ready to Play().");
        if (fxType == ScaleFXTypes.Custom)
            return LOG.RaiseError(this, "Custom scale FX not implemented.");
        // A Play during another effect replaces it and keeps the one subscription; a second one
        // would count each frame's time twice.
        if (!isPlaying)
            _animationUpdater?.AnimationUpdate_subscription.Add(AnimationUpdate);
        _fxType = fxType;
        _scaleEffectStrength = scaleStrength;
        _time = 0;
        isPlaying = true;
        // Draws the first moment at once. A damage effect of strength 1 starts with the height at
        // 1 - 0.15 = 0.85.
        AnimationUpdate(0);
        return true;
    }

    public override bool Stop()
    {
        if (isPlaying)
            _animationUpdater?.AnimationUpdate_subscription.Remove(AnimationUpdate);
        return base.Stop();
    }

    public override bool ResetComponent()
    {
        Stop();
        // With the cache disabled the recorded scale may be out of date, so it is not written
        // back.
        if (isInitialized && !_isCacheDisabled && _transform.IsAlive())
            _transform.LocalScale = _initialScale;
        return true;
    }

    public void AnimationUpdate(int deltaTime)
    {
        if (isError)
            Stop();
        if (!_transform.IsAlive())
        {
            Stop();
            LOG.LogWarning(this, "Transform doesn't exist anymore.");
            return;
        }
        _time += deltaTime;
        // At strength 1, damage at 75 ms gives a height of 1 - 0.15 * 0.5 = 0.925, and landing at
        // 125 ms gives 1.2 by 0.8. Strength plays no part in the produced effect.
        var factors = Factors(_time, _scaleEffectStrength);
        if (factors == null)
            Stop();
        // The last update still writes, with factors of one, so a cached object ends exactly at
        // its recorded scale. Without the cache, something else must set the scale afresh between
        // updates, or the factors multiply up.
        var restScale = _isCacheDisabled ? _transform.LocalScale : _initialScale;
        _transform.LocalScale = restScale * (factors ?? Vector2.One).ToVector3(1);
    }

    /// <summary>The factors on width and height, or null once the effect is over.</summary>
    private Vector2? Factors(float time, float strength) =>
        _fxType switch
        {
            ScaleFXTypes.Damage when time < DamageTime => new(1, 1 - DamageSquash * strength * (1 - time / DamageTime)),
            ScaleFXTypes.Landing when time < LandingTime => Vector2.One
                + new Vector2(1, -1) * LandingSquash * strength * MathF.Sin(MathF.PI * time / LandingTime),
            ScaleFXTypes.Produced when time < ProducedTime => new(
                Easing.Evaluate(Ease.OutBack, time / ProducedTime, ProducedOvershoot)
            ),
            ScaleFXTypes.Factory when time < FactoryTime => new(
                1 + FactorySwell * strength * MathF.Sin(MathF.PI * time / FactoryTime)
            ),
            _ => null,
        };
}
