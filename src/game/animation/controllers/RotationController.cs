/*
 * Sets a target's angle when play starts and then keeps it changing through at most one
 * subscription. Initialize picks the target's kind and stores the updaters, and Play(float)
 * applies the set-up method and then subscribes the callback of the update method. Those callbacks
 * go through SetAngle or AddAngle, which choose the call that suits the target. Stopping a playing
 * controller removes the callback and drops the updaters, so Initialize must come before the next
 * Play for updates to arrive again.
 */
namespace Hexhold.Animation;

/// <summary>Turns a scene object, a particle system, an effect's particle systems or an animator by a recipe.</summary>
public sealed class RotationController : PlayableBase
{
    // Made once, so that subscribing allocates nothing.
    private readonly AngleUpdateDelegate _cached_Update_RelativeAngle;
    private readonly AngleUpdateDelegate _cached_Update_AnglePerDirection;
    private readonly AngleUpdateDelegate _cached_Update_CalculatedByObject;
    private readonly AnimationUpdateDelegate _cached_Update_SineWave;
    private readonly AnimationUpdateDelegate _cached_Update_TurnsPerSecond;

    private RotationParams _params = null!;

    // The target is exactly one of these four.
    private SceneObject? _transform;
    private ParticleSystem? _ps;
    private ChildController? _childController;
    private AtlasAnimator? _aa;

    /// <summary>
    /// Index into AnglePerDirection, or -1 when that array is empty. Play sets it before SetUp and
    /// Subscribe, whose guards rely on it.
    /// </summary>
    private int _currentDir;
    private int _time;

    /// <summary>The angle that set angles are added to.</summary>
    private float _initialAngle;

    /// <summary>The angle that a scene object had before it was turned at all.</summary>
    private float _restAngle;
    private IAngleUpdater? _angleUpdaterSpawner;
    private IAngleUpdater? _angleUpdaterObject;
    private IAnimationUpdater? _animationUpdater;
    private AngleUpdateDelegate? _performedAngleUpdaterSpawnerSubscription;
    private AngleUpdateDelegate? _performedAngleUpdaterObjectSubscription;
    private AnimationUpdateDelegate? _performedAnimationSubscription;

    public RotationController()
    {
        _cached_Update_RelativeAngle = Update_RelativeAngle;
        _cached_Update_AnglePerDirection = Update_AnglePerDirection;
        _cached_Update_CalculatedByObject = Update_CalculatedByObject;
        _cached_Update_SineWave = Update_SineWave;
        _cached_Update_TurnsPerSecond = Update_TurnsPerSecond;
    }

    /// <summary>False, without a message, when there is nothing to turn or no way to turn it.</summary>
    public bool Initialize(
        RotationParams? parameters,
        object? target,
        IAngleUpdater? angleUpdaterSpawner,
        IAnimationUpdater? animationUpdater,
        IAngleUpdater? angleUpdaterObject
    )
    {
        // Stop comes first because it needs the old updaters and isPlaying to take the previous
        // callback off; afterwards the fields can be overwritten.
        Stop();
        ResetLocalValues();
        if (
            parameters is not { enabled: true }
            || parameters is { SetupMethod: RotationSetupMethods.none, UpdateMethod: RotationUpdateMethods.none }
            || target is not (SceneObject or ParticleSystem or IChildController or AtlasAnimator)
        )
            return false;

        _transform = target as SceneObject;
        _ps = target as ParticleSystem;
        _childController = (target as IChildController)?.childController;
        _aa = target as AtlasAnimator;
        // Both start equal, but SetUp may move _initialAngle while _restAngle stays for
        // ResetComponent. For targets other than a scene object both are 0.
        _restAngle = _initialAngle = _transform?.Angle ?? 0;
        _aa?.angle = 0;
        _params = parameters;
        _angleUpdaterSpawner = angleUpdaterSpawner;
        _animationUpdater = animationUpdater;
        _angleUpdaterObject = angleUpdaterObject;
        return base.Initialize();
    }

    public override bool Initialize() => LOG.RaiseError(this, "Default Initialize() not supported.");

    public override bool Play() => LOG.RaiseError(this, "Default Play method not supported.");

    public bool Play(float spawnerAngle)
    {
        if (!base.Play())
            return false;
        // From here on spawnerAngle holds the object's angle, so the direction below and SetUp
        // both work from it.
        if (_params.SetupMethod == RotationSetupMethods.CalculatedByObject && _angleUpdaterObject != null)
            spawnerAngle = _angleUpdaterObject.engineAngle;
        var directions = _params.AnglePerDirection.Length;
        // Angle2Direction is not called with a count of zero; -1 turns off the per-direction cases
        // instead.
        _currentDir = directions > 0 ? AAMathf.Angle2Direction(spawnerAngle, directions) : -1;
        SetUp(spawnerAngle);
        Subscribe();
        return true;
    }

    public override bool Stop()
    {
        // Unsubscribe also drops the updaters, so a Stop between Initialize and Play must not
        // reach it, or Play would have nothing to subscribe to.
        if (isPlaying)
            Unsubscribe();
        return base.Stop();
    }

    public override bool ResetComponent()
    {
        Stop();
        // Uses the rest angle because a fixed angle may have been added to _initialAngle. With a
        // rest of 10 and a fixed angle of 30, the object returns to 10, not 40.
        _transform.OrNull()?.Angle = _restAngle;
        _ps?.StartRotation = 0;
        return true;
    }

    public void ResetLocalValues()
    {
        isInitialized = isError = false;
        _initialAngle = _restAngle = _time = 0;
        (_transform, _ps, _childController, _aa) = (null, null, null, null);
    }

    public void SetAngleGO(float degrees) => _transform?.Angle = _initialAngle + degrees;

    public void AddAngleGO(float degrees) => _transform?.LocalAngle += degrees;

    /// <summary>
    /// Start rotation is in radians. It is set outright, without _initialAngle, unlike the angle of
    /// a scene object or an animator.
    /// </summary>
    public void SetAnglePS(float degrees) => _ps?.StartRotation = degrees * Maths.Deg2Rad;

    public void AddAnglePS(float degrees) => _ps?.StartRotation += degrees * Maths.Deg2Rad;

    public void SetAngleChildController(float degrees) =>
        _childController?.SetStartRotationForParticleSystem(degrees * Maths.Deg2Rad);

    public void AddAngleChildController(float degrees) =>
        _childController?.AddStartRotationForParticleSystem(degrees * Maths.Deg2Rad);

    /// <summary>
    /// The bias goes in only when the angle is set; AddAngleAA builds on whatever angle the
    /// animator already has.
    /// </summary>
    public void SetAngleAA(float degrees) => _aa?.angle = _initialAngle + degrees + AAMathf.AnimatorAngleBias;

    public void AddAngleAA(float degrees) => _aa?.angle += degrees;

    /// <summary>
    /// Subscribed only when Play found a direction, so the array is not empty here. Nothing is
    /// written while the direction stays the same, which also means that after another set-up
    /// method the first table angle waits for a change of direction.
    /// </summary>
    public void Update_AnglePerDirection(float spawnerAngle)
    {
        var direction = AAMathf.Angle2Direction(spawnerAngle, _params.AnglePerDirection.Length);
        if (direction == _currentDir)
            return;
        _currentDir = direction;
        SetAngle(_params.AnglePerDirection[direction]);
    }

    public void Update_RelativeAngle(float spawnerAngle) => SetAngle(_params.RelativeAngle + spawnerAngle);

    /// <summary>
    /// A relative step, so the turn carries on from the angle that set-up left. At half a turn per
    /// second, a step of 20 ms adds 0.5 * 360 * 0.02 = 3.6 degrees.
    /// </summary>
    public void Update_TurnsPerSecond(int deltaTime) =>
        AddAngle(_params.TurnsPerSecond * 360 * AATime.ToSeconds(deltaTime));

    /// <summary>
    /// The angle comes from the total time and not from the last angle, so rounding does not build
    /// up. With 0.5 waves per second and an amplitude of 20, it is sin(pi / 2) * 20 = 20 degrees at
    /// 500 ms. ResetLocalValues, and not Play, puts _time back to 0.
    /// </summary>
    public void Update_SineWave(int deltaTime)
    {
        _time += deltaTime;
        SetAngle(MathF.Sin(MathF.Tau * _params.WavesPerSecond * AATime.ToSeconds(_time)) * _params.WaveAmplitude);
    }

    public void Update_CalculatedByObject(float angleCalculatedByObject) => SetAngle(angleCalculatedByObject);

    /// <summary>
    /// Without an updater the ?. also skips the assignment inside the argument, so the stored
    /// callback stays null and Unsubscribe has nothing to remove. The two methods below work the
    /// same way.
    /// </summary>
    public void SetAngleUpdateSpawnerMethod(AngleUpdateDelegate callback) =>
        _angleUpdaterSpawner?.AngleUpdate_subscription2.Add(_performedAngleUpdaterSpawnerSubscription = callback);

    public void SetAngleUpdateObjectMethod(AngleUpdateDelegate callback) =>
        _angleUpdaterObject?.AngleUpdate_subscription2.Add(_performedAngleUpdaterObjectSubscription = callback);

    public void SetAnimationUpdateMethod(AnimationUpdateDelegate callback) =>
        _animationUpdater?.AnimationUpdate_subscription.Add(_performedAnimationSubscription = callback);

    public void Unsubscribe()
    {
        if (_performedAngleUpdaterSpawnerSubscription is { } bySpawner)
            _angleUpdaterSpawner?.AngleUpdate_subscription2.Remove(bySpawner);
        if (_performedAngleUpdaterObjectSubscription is { } byObject)
            _angleUpdaterObject?.AngleUpdate_subscription2.Remove(byObject);
        if (_performedAnimationSubscription is { } byTime)
            _animationUpdater?.AnimationUpdate_subscription.Remove(byTime);
        // Clearing the callbacks makes a second call harmless, as each removal above needs a
        // stored one.
        _performedAngleUpdaterSpawnerSubscription = _performedAngleUpdaterObjectSubscription = null;
        _performedAnimationSubscription = null;
        _angleUpdaterSpawner = _angleUpdaterObject = null;
        _animationUpdater = null;
    }

    private void SetUp(float spawnerAngle)
    {
        switch (_params.SetupMethod)
        {
            case RotationSetupMethods.FixedAngle:
                SetAngle(_params.FixedAngle);
                // Must follow SetAngle, which already adds _initialAngle. From 10 with a fixed
                // angle of 30 the target is set to 40 and the base becomes 40, so a sine wave of
                // amplitude 5 then swings a scene object between 35 and 45. In the other order the
                // fixed angle would count twice and give 70.
                _initialAngle += _params.FixedAngle;
                break;
            case RotationSetupMethods.AnglePerSpawnerDirection when _currentDir >= 0:
                SetAngle(_params.AnglePerDirection[_currentDir]);
                break;
            case RotationSetupMethods.RelativeToSpawnerAngle:
                Update_RelativeAngle(spawnerAngle);
                break;
            // Without an object updater spawnerAngle is still the spawner's own angle, so the
            // target is left as it is.
            case RotationSetupMethods.CalculatedByObject when _angleUpdaterObject != null:
                SetAngle(spawnerAngle);
                break;
        }
    }

    private void Subscribe()
    {
        switch (_params.UpdateMethod)
        {
            // The guard keeps the callback from ever indexing an empty array.
            case RotationUpdateMethods.AnglePerSpawnerDirection when _currentDir >= 0:
                SetAngleUpdateSpawnerMethod(_cached_Update_AnglePerDirection);
                break;
            case RotationUpdateMethods.RelativeToSpawnerAngle:
                SetAngleUpdateSpawnerMethod(_cached_Update_RelativeAngle);
                break;
            case RotationUpdateMethods.TurnsPerSecond:
                SetAnimationUpdateMethod(_cached_Update_TurnsPerSecond);
                break;
            case RotationUpdateMethods.SineWave:
                SetAnimationUpdateMethod(_cached_Update_SineWave);
                break;
            case RotationUpdateMethods.CalculatedByObject:
                SetAngleUpdateObjectMethod(_cached_Update_CalculatedByObject);
                break;
        }
    }

    /// <summary>
    /// The first field that is set decides the call. The last branch is harmless without an
    /// animator, because SetAngleAA then does nothing.
    /// </summary>
    private void SetAngle(float degrees)
    {
        if (_transform != null)
            SetAngleGO(degrees);
        else if (_ps != null)
            SetAnglePS(degrees);
        else if (_childController != null)
            SetAngleChildController(degrees);
        else
            SetAngleAA(degrees);
    }

    private void AddAngle(float degrees)
    {
        if (_transform != null)
            AddAngleGO(degrees);
        else if (_ps != null)
            AddAnglePS(degrees);
        else if (_childController != null)
            AddAngleChildController(degrees);
        else
            AddAngleAA(degrees);
    }
}
