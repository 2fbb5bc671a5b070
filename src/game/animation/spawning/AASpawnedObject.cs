/*
 * Runs the life of a pooled effect, from taking an instance to giving it back. `DoSpawn` takes a
 * switched-off object, sets it up through `Initialize` and `Init`, places it, calls `Play` and
 * lets `ShowOrDiscard` show or destroy it. `Tick` then advances time, raises the update events and
 * compares `Time` with `_intLifeTime`. At the end `DestroySpawnedObject` either pools the object
 * or starts a particle fade, which `Tick` finishes. `StopComponents` must run before the fields
 * are reset, since it unsubscribes through `_spawner`.
 */
using static Hexhold.Animation.Limits.Const;

namespace Hexhold.Animation;

/// <summary>A short-lived pooled effect that can follow its spawner, and can spawn effects of its own.</summary>
public partial class AASpawnedObject : PlayableBehaviour, IChildController, IAnimationUpdater, IAngleUpdater, ISpawner
{
    /// <summary>The template's own options.</summary>
    public SpawnParams SpawnParams = new();
    public ChildController ManagedComponents = new();
    public ChargeController? ChargeController;

    protected readonly AttackTargetData _attackTargetData = new();
    protected ISpawner? _spawner;
    protected SpawnRuntimeParams _spawnerRuntimeParams;
    /// <summary>
    /// The end of the current phase on the `Time` clock: of the life at first, and of the particle
    /// fade once that has begun.
    /// </summary>
    protected int _intLifeTime;

    /// <summary>The object's own heading in degrees, which its rotation recipes may follow.</summary>
    protected float _calculatedCurrentAngle = UninitializedFloat;

    private readonly ParticleScaler _psScaler = new();
    private SpawnParams.SpawnerOptions _spawnerOptions = null!;
    private SpawnParams.CommonOptions _commonOptions = null!;
    private SpawnEvent? _spawnEvent;
    private RotationController? _goRotationController;
    private RotationController? _psRotationController;
    private RotationController? _aaRotationController;
    private ParticleSystem? _ps;
    private AtlasAnimator? _aa;
    private bool _psAltitudeScalingEnabled;
    private bool _isComponentsPlaying;
    private bool _isObjectBeingDestroyed;
    /// <summary>
    /// The values last passed on, so that only changes are reported. Both are reset to the marker,
    /// which makes a first real value count as a change.
    /// </summary>
    private float _previousAngle;
    private float _previousLogicalAltitude;
    private UpdateToken? __update;

    public float lifeTime { get; set; }

    /// <summary>The object is over and only waits for its particles to run out.</summary>
    public bool isFadingPhase { get; set; }
    public ChildController childController => ManagedComponents;

    /// <summary>Spawns an effect at a position, or else at the spawner. Null when nothing was spawned.</summary>
    public static AASpawnedObject? DoSpawn(
        ISpawner? spawner,
        Template? template,
        SpawnParams spawnParams,
        bool spawnAtPosition = false,
        Vector3 logicalPosition = default,
        SceneObject? parentForChild = null
    )
    {
        if (AASettings.recalculationMode)
            return null;
        spawnParams.PlaySound(spawner);
        if (Take(template, spawnParams, spawner) is not { } spawned)
            return null;
        var started = spawned.Initialize(spawner, spawnParams, null);
        if (started)
        {
            // Parented before it is placed: as the world pose is not kept, parenting afterwards
            // would move it.
            if (spawnParams.SpawnerOpt.SpawnAsChild)
                spawned.Object.SetParent(parentForChild ?? spawner?.Object, keepWorldPose: false);
            spawned.logicalPosition = spawnAtPosition || spawner == null ? logicalPosition : spawner.logicalPosition;
            started = spawned.Play();
        }
        return spawned.ShowOrDiscard(started) ? spawned : null;
    }

    public AASpawnedObject? DoSpawn(Template? template, SpawnParams spawnParams) =>
        DoSpawn(this, template, spawnParams);

    /// <summary>Sets the object up from its own options, without a spawner.</summary>
    public override bool Initialize() => Initialize(null, SpawnParams.SpawnerOpt, SpawnParams.CommonOpt, null);

    public bool Initialize(
        ISpawner? spawner,
        SpawnParams.SpawnerOptions spawnerOptions,
        SpawnParams.CommonOptions commonOptions,
        SpawnEvent? spawnEvent
    )
    {
        // Comes first because it clears the spawner, the event and the charge updater that are set
        // next.
        ResetComponent();
        _spawner = spawner;
        _spawnerOptions = spawnerOptions;
        _commonOptions = commonOptions;
        _spawnEvent = spawnEvent;
        chargeUpdater = ChargeController is { enabled: true } ? spawner?.chargeUpdater : null;
        return Init();
    }

    public override bool ResetComponent()
    {
        base.ResetComponent();
        _aa?.ResetComponent();
        _goRotationController?.ResetComponent();
        _psRotationController?.ResetComponent();
        _aaRotationController?.ResetComponent();
        _psScaler.ResetComponent();
        ResetLocalValues();
        return true;
    }

    public override bool Play()
    {
        if (!isReady)
            return LOG.RaiseError(this, "Not ready to Play().");
        ManagedComponents.EnableSpriteRenderers(true);
        // Set before `FollowSpawner`, so that if that fails halfway, `ShowOrDiscard` can have
        // `StopComponents` remove the subscriptions already made.
        _isComponentsPlaying = true;
        if (!FollowSpawner())
            return false;
        // An animator that is not ready, or an empty name, is passed over; a named animation that
        // will not play fails the spawn.
        if (_aa is { isReady: true } && _commonOptions.AnimationName != "" && !_aa.Play(_commonOptions.AnimationName))
            return false;
        if (_spawnerOptions.UseTemplateSettings && !AASettings.recalculationMode)
            _commonOptions.PlaySound(this);

        lifeTime = _commonOptions.GOLifeTime > 0 ? _commonOptions.GOLifeTime : AASettings.defaultLifeTime;
        _intLifeTime = AATime.ToInt(lifeTime);
        isSpawnerStopped = isFadingPhase = false;
        // The token is kept from one pooled life to the next and only switched on and off. It is
        // destroyed with the object or when a spawn is discarded.
        __update ??= BattleManager.updater?.PassiveSubscribe(UpdateRank.AASpawnedObject, Tick);
        __update?.enabled = true;
        // A new number for each life lets `AASpawner` tell whether the object it remembers has
        // since been stopped or reused.
        liveID = AATools.GetUniqueID();
        base.Play();

        _spawnerRuntimeParams = _spawner?.spawnRuntimeParams ?? default;
        _spawnerRuntimeParams.RunOnSpawnAction(this);
        return true;
    }

    public override bool Stop()
    {
        StopComponents();
        isFadingPhase = false;
        __update?.enabled = false;
        return base.Stop();
    }

    /// <summary>Ends the effect: back to the pool at once, or when its particles have run out.</summary>
    public void DestroySpawnedObject()
    {
        // Keeps a second call from prolonging the fade or pooling the object twice.
        if (isFadingPhase || !isPlaying)
            return;
        // With nothing to fade, or with the object inactive and so without ticks to end a fade, it
        // goes back at once.
        if (_ps == null || _commonOptions.PSFadeTime <= 0 || !Object.IsActive)
        {
            ReturnToPool();
            return;
        }
        StopComponents();
        DetachSpawnedObject();
        _ps.Stop();
        // Ended at 900 with a fade of 500, the object is pooled by the first tick at 1400 or
        // later.
        _intLifeTime = Time + AATime.ToInt(_commonOptions.PSFadeTime);
        isFadingPhase = true;
    }

    public void DetachSpawnedObject()
    {
        // `OnDestroy` raises the flag before it stops the effect, so an object being torn down is
        // not reparented.
        if (_isObjectBeingDestroyed || AASettings.instance == null)
            return;
        AASettings.LogicalSpace.DetachObjectFromParent(this);
    }

    /// <summary>A switched-off instance of the template, ready to be set up.</summary>
    internal static AASpawnedObject? Take(Template? template, SpawnParams options, ILoggable? caller)
    {
        if (template == null || AASettings.recalculationMode)
            return null;
        if (
            !AAObjectPool.GetObject(template, typeof(AASpawnedObject), caller, out var obj, out var part, out var index)
        )
            return null;
        if (part is AASpawnedObject spawned)
            return spawned;
        // A plain template gets the component added here; one that should bring its own settings
        // cannot be used without it.
        if (!options.SpawnerOpt.UseTemplateSettings)
            return obj.Add(new AASpawnedObject { ObjectPoolIndex = index });
        LOG.LogWarning(caller, $"Can't UsePrefabSettings for \"{obj.Name}\" - AASpawnedObject component not attached.");
        obj.DestroyNow();
        return null;
    }

    internal bool Initialize(ISpawner? spawner, SpawnParams options, SpawnEvent? spawnEvent)
    {
        // Only the common options can come from the template; the spawner options are the caller's
        // in either case.
        var common = options.SpawnerOpt.UseTemplateSettings ? SpawnParams.CommonOpt : options.CommonOpt;
        return Initialize(spawner, options.SpawnerOpt, common, spawnEvent);
    }

    /// <summary>The last step of a spawn. One that failed is destroyed rather than pooled.</summary>
    internal bool ShowOrDiscard(bool started)
    {
        if (started)
            Object.SetActive(true);
        else
        {
            StopComponents();
            ResetComponent();
            __update?.Destroy();
            Object.DestroyNow();
        }
        return started;
    }

    protected virtual bool Init()
    {
        isInitialized = isError = false;
        ManagedComponents.Initialize();
        _ps = _commonOptions.ParticleSystemControl ? Get<ParticleSystem>() : null;
        if (!InitParticleScaling())
            return false;

        // Kept from an earlier life when there is one, unlike `_ps`, which a reset clears.
        _aa = _commonOptions.AtlasAnimatorControl ? _aa ?? Get<AtlasAnimator>() : null;
        if (_aa is { isReady: false })
            _aa.Initialize(_commonOptions.AAOwner);
        // Gives the present charge at once, since the subscription to later changes is made only
        // in `Play`.
        if (chargeUpdater != null && ChargeController!.Initialize())
            ChargeController.SetCharge(chargeUpdater.chargeValue);
        // Keeps the sprites hidden while the object is being placed; `Play` shows them.
        ManagedComponents.EnableSpriteRenderers(false);
        return isInitialized = true;
    }

    /// <summary>Runs each tick, before the object's life is checked.</summary>
    protected virtual void UpdateDerived() { }

    protected virtual void StopComponents()
    {
        // Tells the effects that follow this one and empties the list. After a fade this method
        // runs again through `Stop`; the list is then empty and the flag below is false, so the
        // spawner is left only once.
        _SpawnerWasStopped_subscription?.InvokeAndClear();
        isSpawnerStopped = true;
        if (_isComponentsPlaying)
        {
            _isComponentsPlaying = false;
            LeaveSpawner();
            // The object stays on while its particles fade; the pool switches it off.
            _aa?.StopAll(deactivateSceneObject: false);
            _goRotationController?.Stop();
            _psRotationController?.Stop();
            _aaRotationController?.Stop();
            ManagedComponents.EnableSpriteRenderers(false);
        }
        // Changes the id as soon as a fade begins, so `AASpawner` treats a fading effect as gone.
        liveID = 0;
        _spawnerRuntimeParams.Clear();
    }

    /// <summary>
    /// Goes by `isPlaying`, so switching on an object that is not playing starts no ticks.
    /// </summary>
    protected override void OnEnable() => __update?.enabled = isPlaying;

    protected override void OnDisable() => __update?.enabled = false;

    protected override void OnDestroy()
    {
        __update?.Destroy();
        _isObjectBeingDestroyed = true;
        Stop();
        ResetLocalValues();
    }

    private bool InitParticleScaling()
    {
        if (_ps == null || _commonOptions.PSScaleParams is not { enabled: true } scaling)
            return true;
        // With altitude factor 0 and overall scale 2, the scaler is applied once below and then
        // left alone. With factor 0 and scale 1 there is nothing to do, which counts as success.
        _psAltitudeScalingEnabled = scaling.AltitudeScaleFactor > 0;
        if (!_psAltitudeScalingEnabled && scaling.OverallScale == 1)
            return true;
        if (!_psScaler.Initialize(_ps.Object, scaling))
            return false;
        _psScaler.ApplyParticlesAltitudeScaling(0);
        return true;
    }

    private void ResetLocalValues()
    {
        _spawner = null;
        _spawnEvent = null;
        _spiProvider = null;
        _ps = null;
        chargeUpdater = null;
        _isComponentsPlaying = _psAltitudeScalingEnabled = _isObjectBeingDestroyed = false;
        isSpawnerStopped = true;
        _attackTargetData.ResetTarget();
        _spawnerRuntimeParams.Clear();
        _AngleUpdate_subscription1?.Clear();
        _AngleUpdate_subscription2?.Clear();
        _AnimationUpdate_subscription?.Clear();
        _SpawnerWasStopped_subscription?.Clear();
        _calculatedCurrentAngle = _previousAngle = _previousLogicalAltitude = UninitializedFloat;
        _lastSpawnPointLogicalPosition = null;
    }

    private void Tick(UpdateToken token)
    {
        if (AASettings.globalPause)
            return;
        if (!isPlaying)
        {
            token.enabled = false;
            return;
        }
        TimeUpdate(AATime.ToInt(token.deltaTime));
        UpdateDerived();
        _AnimationUpdate_subscription?.Invoke(DeltaTime);
        // Comes after the derived update and the animation subscribers, so a heading they change
        // is passed on in the same tick. Without a heading both values hold the marker and nothing
        // is sent.
        if (_calculatedCurrentAngle != _previousAngle)
        {
            _previousAngle = _calculatedCurrentAngle;
            _AngleUpdate_subscription1?.Invoke(_previousAngle);
            _AngleUpdate_subscription2?.Invoke(_previousAngle);
        }
        // The fading case has its own branch because `DestroySpawnedObject` ignores an effect that
        // is already fading, which would then not reach the pool.
        if (Time < _intLifeTime)
            ScaleWithSpawnerAltitude();
        else if (isFadingPhase)
            ReturnToPool();
        else
            DestroySpawnedObject();
    }

    private void ScaleWithSpawnerAltitude()
    {
        if (!_psAltitudeScalingEnabled || !_spawnerOptions.SpawnAsChild || _spawner == null)
            return;
        // Only a child follows the altitude of its spawner: a spawner at 3 with an event offset of
        // 0.5 scales for 3.5.
        var altitude = _spawner.logicalAltitude + (_spawnEvent?.SpawnAltitudeOffset ?? 0);
        if (altitude == _previousLogicalAltitude)
            return;
        _previousLogicalAltitude = altitude;
        _psScaler.ApplyParticlesAltitudeScaling(altitude);
    }

    private void ReturnToPool()
    {
        // Stopped before pooling, so that the object has left its spawner by the time the pool can
        // hand it out again.
        Stop();
        AAObjectPool.PutObject(Object, this, this);
    }
}
