/*
 * Ties a spawned effect to the spawner it came from and lets it act as a spawner in turn. `Play`
 * calls `FollowSpawner`, which subscribes to the spawner's stop, turn, angle and charge events and
 * starts the rotation controllers; `StopComponents` calls `LeaveSpawner`, which undoes the
 * subscriptions. The stored delegates and the sector flag record what has to be removed, so they
 * must change together with the subscriptions. A spawn point is given after initialization, which
 * clears the provider, and before a turn can ask for a new position.
 */
using static Hexhold.Animation.Limits.Const;

namespace Hexhold.Animation;

// How the object follows its spawner, and what it is to the effects that it spawns itself.
public partial class AASpawnedObject
{
    /// <summary>Null until the object has been put at a spawn point.</summary>
    protected Vector3? _lastSpawnPointLogicalPosition;

    /// <summary>
    /// Made on first use by the properties below. `Tick` and `StopComponents` reach them through
    /// `?.`, so an effect without listeners allocates none.
    /// </summary>
    private Subscription? _SpawnerWasStopped_subscription;
    private AngleUpdateSubscription? _AngleUpdate_subscription1;
    private AngleUpdateSubscription? _AngleUpdate_subscription2;
    private AnimationUpdateSubscription? _AnimationUpdate_subscription;
    /// <summary>
    /// Cleared on reset; `_spawnPointID` has a meaning only while this is set.
    /// </summary>
    private ISpawnPointInfoProvider? _spiProvider;
    private int _spawnPointID;
    private int? _objectNameHash;
    private Vector3 _logicalPosition;
    private int _sortingOrder = short.MaxValue;
    private bool _isSubscribed_DestroyOnSectorExit;
    /// <summary>
    /// The delegate that was added, kept so that `LeaveSpawner` removes the same one.
    /// </summary>
    private Action? _performedOnStopSubscription;
    private Action? _performedOnDirChangeSubscription;

    public Subscription SpawnerWasStopped_subscription => _SpawnerWasStopped_subscription ??= new();
    public AngleUpdateSubscription AngleUpdate_subscription1 => _AngleUpdate_subscription1 ??= new();
    public AngleUpdateSubscription AngleUpdate_subscription2 => _AngleUpdate_subscription2 ??= new();
    public AnimationUpdateSubscription AnimationUpdate_subscription => _AnimationUpdate_subscription ??= new();
    public bool isSpawnerStopped { get; set; } = true;
    public IChargeUpdater? chargeUpdater { get; set; }
    public uint liveID { get; set; }
    public float angle => _calculatedCurrentAngle;
    public float engineAngle => _calculatedCurrentAngle;
    public int objectNameHash => _objectNameHash ??= AATools.HashName(Name);
    public float logicalAltitude => 0;
    public float logicalRadius => 0;
    public bool canDrivePosition => true;

    IAngleUpdater ISpawner.angleUpdater => this;
    int ISpawner.direction => 0;
    IDirectionUpdater? ISpawner.directionUpdater => null;
    ISpawnPointInfoProvider? ISpawner.spawnPointInfoProvider => null;
    int ISpawner.projectileFlyTime => UninitializedInt;
    float ISpawner.projectileFlySpeed => UninitializedFloat;

    /// <summary>The unit's callbacks do not reach the effects of its effects.</summary>
    SpawnRuntimeParams ISpawner.spawnRuntimeParams => default;

    /// <summary>
    /// Set this after `Init`, which finds the animator and decides on altitude scaling. With an
    /// animator the position is handed on to it; only without one is the object placed from here.
    /// </summary>
    public Vector3 logicalPosition
    {
        get => _logicalPosition;
        set
        {
            _logicalPosition = value;
            if (_psAltitudeScalingEnabled)
                _psScaler.ApplyParticlesAltitudeScaling(value.Z);
            if (_aa != null)
                _aa.logicalPosition = value;
            else
                AASettings.LogicalSpace.SetObjectToLogicalPosition(this, value, pinToGround: false, useAltitude: true);
        }
    }

    public int sortingOrder
    {
        get => _sortingOrder;
        set
        {
            if (_sortingOrder == value)
                return;
            _sortingOrder = value;
            ManagedComponents.SetSortingOrder(value);
        }
    }

    // Each is made once an instance, so that a reused effect subscribes without allocating.
    private Action OnStopDestroy => field ??= DestroySpawnedObject;
    private Action OnStopDetach => field ??= DetachSpawnedObject;
    private Action OnTurnReposition => field ??= RepositionOnDirChange;
    private Action OnTurnRespawn => field ??= RespawnOnDirChange;
    private AngleUpdateDelegate OnAngleCheckSector => field ??= DestroyOnSectorExit;
    /// <summary>
    /// Bound to the `ChargeController` present at first use. Both uses sit behind
    /// `chargeUpdater?.`, which skips the argument when there is no updater, so an effect without
    /// charge does not get here.
    /// </summary>
    private ChargeUpdateDelegate OnCharge => field ??= ChargeController!.SetCharge;

    void ISpawner.RespawnEvent(SpawnEvent? se) { }

    public bool SetPositionToSpawnPoint(int spawnPointID, ISpawnPointInfoProvider spiProvider)
    {
        if (!isReady)
            return LOG.RaiseError(this, "Can't SetPositionToSpawnPoint while not ready.");
        _spawnPointID = spawnPointID;
        _spiProvider = spiProvider;
        // The same method does the first placement and those after a turn.
        RepositionOnDirChange();
        return true;
    }

    public bool SetAttackTarget(AttackTargetData? source) =>
        _attackTargetData.CopyTargetData(source) || LOG.Refuse(this, "SetAttackTarget failed.");

    private bool FollowSpawner()
    {
        // Comes before the null check: an effect that must die on leaving its sector cannot start
        // without a spawner whose angle it can watch.
        if (_spawnerOptions is { SpawnInSector: true, KillOnSectorExit: true } && !Subscribe_DestroyOnSectorExit())
            return false;
        if (_spawner is not { } spawner)
            return true;
        // A reset leaves the marker here. A heading set since then is kept; otherwise the
        // spawner's is taken.
        if (_calculatedCurrentAngle == UninitializedFloat)
            _calculatedCurrentAngle = spawner.angle;

        // Destroying wins when both options are set. A child that is not to be destroyed is
        // detached instead, so it outlives the stop of its spawner.
        if (_spawnerOptions.KillOnSpawnerStop || _spawnerOptions.SpawnAsChild)
        {
            _performedOnStopSubscription = _spawnerOptions.KillOnSpawnerStop ? OnStopDestroy : OnStopDetach;
            spawner.SpawnerWasStopped_subscription.Add(_performedOnStopSubscription);
        }
        if (_spawnEvent is { OnDirChange: not OnDirChangeActions.NoAction and var action })
            if (!Subscribe_OnDirChange(spawner, action))
                return false;

        // With managed rotatable particle systems the target is this object, otherwise the one
        // that `Init` found. That may be null, and `Rotate` then does nothing.
        object? particles = ManagedComponents.rotatableParticleSystemsCount > 0 ? this : _ps;
        Rotate(ref _goRotationController, _commonOptions.GORotationParams, Object, spawner);
        if (_commonOptions.ParticleSystemControl)
            Rotate(ref _psRotationController, _commonOptions.PSRotationParams, particles, spawner);
        Rotate(ref _aaRotationController, _commonOptions.AARotationParams, _aa, spawner);
        chargeUpdater?.ChargeUpdate_subscription.Add(OnCharge);
        return true;
    }

    private void Rotate(ref RotationController? controller, RotationParams recipe, object? target, ISpawner spawner)
    {
        if (!recipe.enabled || target == null)
            return;
        // Kept for the next life and reset by `ResetComponent`. If it refuses the recipe, the
        // effect stays unrotated but the spawn goes on.
        controller ??= new RotationController();
        if (controller.Initialize(recipe, target, spawner.angleUpdater, this, this))
            controller.Play(spawner.angle);
    }

    private bool Subscribe_DestroyOnSectorExit()
    {
        if (_spawner?.angleUpdater is not { } updater)
            return LOG.Refuse(this, "Can't Subscribe_DestroyOnSectorExit without angleUpdater.");
        if (_isSubscribed_DestroyOnSectorExit)
            return LOG.Refuse(this, "Duplicate DestroyOnSectorExit subscription.");
        updater.AngleUpdate_subscription1.Add(OnAngleCheckSector);
        return _isSubscribed_DestroyOnSectorExit = true;
    }

    private bool Subscribe_OnDirChange(ISpawner spawner, OnDirChangeActions action)
    {
        if (spawner.directionUpdater is not { } updater)
            return LOG.Refuse(this, "Can't Subscribe_OnDirChange without directionUpdater.");
        if (_performedOnDirChangeSubscription != null)
            return LOG.Refuse(this, "Duplicate Subscribe_OnDirChange.");
        _performedOnDirChangeSubscription = action switch
        {
            OnDirChangeActions.Reposition => OnTurnReposition,
            OnDirChangeActions.Respawn => OnTurnRespawn,
            _ => null,
        };
        if (_performedOnDirChangeSubscription == null)
            LOG.LogWarning(this, $"OnDirChange action not implemented: {action}");
        updater.DirectionUpdate_subscription.Add(_performedOnDirChangeSubscription);
        return true;
    }

    /// <summary>
    /// Needs `_spawner` and `chargeUpdater` still set, so it runs before `ResetLocalValues`. The
    /// recorded delegates and the flag tell it how far a `FollowSpawner` that failed halfway had
    /// got.
    /// </summary>
    private void LeaveSpawner()
    {
        if (_performedOnStopSubscription != null)
            _spawner?.SpawnerWasStopped_subscription.Remove(_performedOnStopSubscription);
        if (_performedOnDirChangeSubscription != null)
            _spawner?.directionUpdater?.DirectionUpdate_subscription.Remove(_performedOnDirChangeSubscription);
        if (_isSubscribed_DestroyOnSectorExit)
            _spawner?.angleUpdater?.AngleUpdate_subscription1.Remove(OnAngleCheckSector);
        chargeUpdater?.ChargeUpdate_subscription.Remove(OnCharge);
        _performedOnStopSubscription = _performedOnDirChangeSubscription = null;
        _isSubscribed_DestroyOnSectorExit = false;
    }

    private void RepositionOnDirChange()
    {
        if (_spiProvider == null)
        {
            LOG.RaiseError(this, "Can't RepositionOnDirChange without preliminary SetPositionToSpawnPoint.");
            return;
        }
        var point = _spiProvider.GetSpawnPointLogicalPosition(_spawnPointID);
        _lastSpawnPointLogicalPosition = point;
        logicalPosition = point;
    }

    private void RespawnOnDirChange()
    {
        // The replacement is spawned first. Destroying first could put this object into the pool,
        // from where the respawn might take it again.
        _spawner?.RespawnEvent(_spawnEvent);
        DestroySpawnedObject();
    }

    private void DestroyOnSectorExit(float spawnerAngle)
    {
        // Sectors are authored in animator angles, and a spawner component hands on scene angles.
        if (_spawner is AASpawner spawner)
            spawnerAngle = spawner.Angle;
        // `AASpawner` stores the new `Angle` before it raises the event, so the value compared is
        // current. Another kind of spawner is judged by the angle it sent.
        if (!AAMathf.IsAngleInSector(spawnerAngle, _spawnerOptions.StartAngle, _spawnerOptions.EndAngle))
            DestroySpawnedObject();
    }
}
