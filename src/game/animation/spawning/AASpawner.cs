/*
 * Emits effects while an animation state runs and passes the animator's state on to them.
 * `Initialize` turns each event's phase into a time within the period, `Play` schedules the events
 * from the current time, and `AnimationUpdate` reports stops, turns and angle changes before it
 * spawns what has come due. A due event goes through `UpdateSpawnEvents`, then `NewSpawn` for
 * conditions and sound, then `DoSpawn`, which sets up the `AASpawnedObject`. Schedule, count and
 * last spawned object are kept in the `SpawnEvent` itself, and `Play` resets the first two.
 */
using static Hexhold.Animation.Limits.Const;

namespace Hexhold.Animation;

/// <summary>Makes a state emit effects and projectiles at fixed phases of its period, and is their link to the unit.</summary>
public sealed class AASpawner : AABase, ISpawner, IAngleUpdater, IDirectionUpdater
{
    public float SpawnAltitudeOffset;
    public bool UseSpawnPointProvider;
    public SpawnPointProvider? SpawnPointProvider;
    public SpawnEvent[] SpawnEvents = [];

    private AATransform _aaTransform = null!;
    private Subscription? _SpawnerWasStopped_subscription;
    private Subscription? _DirectionUpdate_subscription;
    private AngleUpdateSubscription? _AngleUpdate_subscription1;
    private AngleUpdateSubscription? _AngleUpdate_subscription2;
    private int? _objectNameHash;

    /// <summary>The animator's angle when the spawner last looked.</summary>
    public float Angle { get; private set; }
    public int direction { get; private set; } = -1;

    public override string logObjectName => nameof(AASpawner);
    public override bool logEnableVerbose => false;
    public Subscription SpawnerWasStopped_subscription => _SpawnerWasStopped_subscription ??= new();
    public Subscription DirectionUpdate_subscription => _DirectionUpdate_subscription ??= new();
    public AngleUpdateSubscription AngleUpdate_subscription1 => _AngleUpdate_subscription1 ??= new();
    public AngleUpdateSubscription AngleUpdate_subscription2 => _AngleUpdate_subscription2 ??= new();
    public bool isSpawnerStopped => State == PlayStates.STOPPED || Animator.isSoftPaused;
    /// <summary>
    /// `Angle` without the animator's bias. Spawn conditions and sector checks use `Angle`, while
    /// angle subscribers are sent this one.
    /// </summary>
    public float angle => Angle - AAMathf.AnimatorAngleBias;
    public float engineAngle => angle;
    public IAngleUpdater angleUpdater => this;
    public IDirectionUpdater directionUpdater => this;
    public ISpawnPointInfoProvider spawnPointInfoProvider => _aaTransform;
    public int objectNameHash => _objectNameHash ??= AATools.HashName(Name);
    public IChargeUpdater chargeUpdater => Animator;
    public int projectileFlyTime => Animator.projectileFlyTime;
    public float projectileFlySpeed => Animator.projectileFlySpeed;
    public SpawnRuntimeParams spawnRuntimeParams => Animator.spawnRuntimeParams;
    /// <summary>
    /// Projected height counted in cells: 1.5 over a cell height of 0.5 is an altitude of 3.
    /// </summary>
    public float logicalAltitude => _aaTransform.AltitudeProjectedToY / AASettings.LogicalSpace.CellSize.Z;
    public float logicalRadius => Animator.logicalRadius;
    public uint liveID => Animator.liveID;
    public bool canDrivePosition => Animator.canDrivePosition;

    /// <summary>The spawner goes where its animator goes; setting this does nothing.</summary>
    public Vector3 logicalPosition
    {
        get => Animator.logicalPosition + new Vector3(0, 0, logicalAltitude);
        set { }
    }

    public int sortingOrder
    {
        get => Animator.sortingOrder;
        set => Animator.sortingOrder = value;
    }

    public override bool Initialize(AtlasAnimator root)
    {
        base.Initialize(root);
        ResetComponent();
        if (Get<AATransform>() is not { } transform)
            return RaiseError("AATransform not found.");
        _aaTransform = transform;
        transform.SpawnAltitudeOffset = SpawnAltitudeOffset;
        Duration = transform.Duration;
        direction = -1;
        if (Duration < MicroTime)
            return RaiseError("Play Time not defined.");
        if (SpawnEvents.Length == 0)
            return RaiseError("Spawn Events not defined.");

        foreach (var spawnEvent in SpawnEvents)
        {
            // Phase 0.25 of a period of 1000 is 250. Phase 1 would land on 1000, where the next
            // period starts, so it is pulled back by `MicroTime` to stay in this one.
            var time = (int)(spawnEvent.SpawnTime * Duration);
            spawnEvent.ActualSpawnTime = time == Duration ? time - MicroTime : time;
            // `AASpawnedObject` reads the offset from its event when it scales particles by
            // altitude.
            spawnEvent.SpawnAltitudeOffset = SpawnAltitudeOffset;
        }
        return true;
    }

    public override bool Play()
    {
        if (!PlayFromAnimatorStart())
            return false;
        foreach (var spawnEvent in SpawnEvents)
        {
            spawnEvent.NextSpawnTime = Time + spawnEvent.ActualSpawnTime;
            spawnEvent.SpawnCounter = 0;
        }
        // Read without raising the event, so the first update does not report the starting
        // direction as a turn.
        direction = _aaTransform.direction;
        return true;
    }

    public override bool Stop()
    {
        // Each effect then destroys or detaches itself, by the delegate it subscribed.
        _SpawnerWasStopped_subscription?.InvokeAndClear();
        return base.Stop();
    }

    public override bool ResetComponent()
    {
        ResetVariables();
        return base.ResetComponent();
    }

    public override void AnimationUpdate()
    {
        if (!Enabled)
            return;
        // Runs on every update of a soft pause, but after the first the list is empty unless
        // something has subscribed since.
        if (Animator.isSoftPaused)
            _SpawnerWasStopped_subscription?.InvokeAndClear();
        if (direction != _aaTransform.direction)
        {
            direction = _aaTransform.direction;
            _DirectionUpdate_subscription?.Invoke();
        }
        if (Angle != Animator.angle)
        {
            Angle = Animator.angle;
            _AngleUpdate_subscription1?.Invoke(angle);
            _AngleUpdate_subscription2?.Invoke(angle);
        }
        // Comes last so that `CanSpawn` is asked about the new `Angle`, and is skipped when no
        // time has passed.
        if (DeltaTime > 0)
            UpdateSpawnEvents();
    }

    /// <summary>Spawns the event again, without its conditions, sounds or count.</summary>
    public void RespawnEvent(SpawnEvent? se)
    {
        if (se != null)
            DoSpawn(se);
    }

    protected override void OnDestroy() => ResetVariables();

    private void ResetVariables()
    {
        // Drops the subscribers without telling them, whereas `Stop` tells them first.
        _SpawnerWasStopped_subscription?.Clear();
        _DirectionUpdate_subscription?.Clear();
        _AngleUpdate_subscription1?.Clear();
        _AngleUpdate_subscription2?.Clear();
    }

    private void UpdateSpawnEvents()
    {
        foreach (var spawnEvent in SpawnEvents)
        {
            if (Time < spawnEvent.NextSpawnTime)
                continue;
            // Makes up for periods that a long update skipped. At `Time` 2600, with the next spawn
            // at 500 and a period of 1000, 2100 / 1000 + 1 gives 3, and the next spawn moves to
            // 3500.
            var due = (Time - spawnEvent.NextSpawnTime) / Duration + 1;
            spawnEvent.NextSpawnTime += due * Duration;
            // With a limit of 4 and 3 already counted, 3 due become 1. The schedule has moved past
            // all 3, so the others are dropped. A limit of 0 or less is no limit.
            if (spawnEvent.SpawnParams.SpawnerOpt.MaxSpawns is > 0 and var limit)
                due = Math.Min(due, limit - spawnEvent.SpawnCounter);
            for (var i = 0; i < due; i++)
            {
                NewSpawn(spawnEvent);
                // Counts attempts: one that `NewSpawn` turns down uses up the limit too.
                spawnEvent.SpawnCounter++;
            }
        }
    }

    /// <summary>
    /// The effect reads from and subscribes to whichever is returned; as a child it still hangs on
    /// this spawner's object.
    /// </summary>
    private ISpawner IdentityFor(SpawnEvent spawnEvent) =>
        spawnEvent.SpawnParams.SpawnerOpt.UseAnimatorAsSpawner ? Animator : this;

    private void NewSpawn(SpawnEvent spawnEvent)
    {
        var previous = spawnEvent.instanceAASpawnedObject;
        // Stopping zeroes `liveID` and replaying renews it, so a mismatch means that the
        // remembered object has ended or is on another life.
        if (previous?.liveID != spawnEvent.instanceLiveID)
            previous = null;
        if (AASettings.recalculationMode || !spawnEvent.SpawnParams.SpawnerOpt.CanSpawn(previous, Angle))
            return;
        spawnEvent.SpawnParams.PlaySound(IdentityFor(spawnEvent));
        DoSpawn(spawnEvent);
    }

    private void DoSpawn(SpawnEvent spawnEvent)
    {
        var options = spawnEvent.SpawnParams;
        if (AASpawnedObject.Take(spawnEvent.Template, options, this) is not { } spawned)
            return;
        if (options.SpawnerOpt.SpawnAsChild)
            spawned.Object.SetParent(Object, keepWorldPose: false);
        // The event's own provider wins, then the shared one if enabled, then the transform.
        var provider = spawnEvent.SpawnPointProvider ?? (UseSpawnPointProvider ? SpawnPointProvider : null);
        // The order matters: `Initialize` clears the spawn point and the attack target that the
        // next two calls set, and both must be in place when `Play` starts the effect. The first
        // failure ends the chain.
        var started =
            spawned.Initialize(IdentityFor(spawnEvent), options, spawnEvent)
            && spawned.SetPositionToSpawnPoint(spawnEvent.SpawnPointID, provider ?? spawnPointInfoProvider)
            && spawned.SetAttackTarget(Animator.attackTarget)
            && spawned.Play();
        if (!spawned.ShowOrDiscard(started))
            return;
        // Reached only on success, so a failed spawn leaves the earlier object remembered.
        spawnEvent.instanceAASpawnedObject = spawned;
        spawnEvent.instanceLiveID = spawned.liveID;
    }
}
