/*
 * Carries the data that the animator offers as an ISpawner: where to spawn, what to aim at, how
 * projectiles fly and which callbacks they get. Most setters only store their value, but
 * SetAttackTarget also turns the figure, and chargeValue notifies its subscribers. ResetSpawning
 * clears the target and the projectile settings for the next use.
 */
using static Hexhold.Animation.Limits.Const;

namespace Hexhold.Animation;

public sealed partial class AtlasAnimator
{
    private Subscription? _spawnerWasStopped;
    private ChargeUpdateSubscription? _chargeUpdate;
    private SpawnRuntimeParams _spawnRuntimeParams;
    private int? _objectNameHash;

    public AttackTargetData attackTarget { get; } = new();

    /// <summary>Added to every spawn point that is not overridden.</summary>
    public Vector3 spawnPointOffset { get; set; }
    public bool isSpawnPointLogicalPositionOverriden { get; private set; }
    public Vector3 overridenSpawnPointLogicalPosition { get; private set; }
    public int projectileFlyTime { get; private set; } = UninitializedInt;
    public float projectileFlySpeed { get; private set; } = UninitializedFloat;
    public SpawnRuntimeParams spawnRuntimeParams => _spawnRuntimeParams;
    public Subscription SpawnerWasStopped_subscription => _spawnerWasStopped ??= new();
    public ChargeUpdateSubscription ChargeUpdate_subscription => _chargeUpdate ??= new();
    public bool isSpawnerStopped => !isPlaying;
    /// <summary>
    /// Computed on the first read and then kept, so it would not follow a later change of Name.
    /// </summary>
    public int objectNameHash => _objectNameHash ??= AATools.HashName(Name);

    IAngleUpdater ISpawner.angleUpdater => this;
    int ISpawner.direction => 0;
    IDirectionUpdater? ISpawner.directionUpdater => null;
    ISpawnPointInfoProvider? ISpawner.spawnPointInfoProvider => null;
    IChargeUpdater ISpawner.chargeUpdater => this;

    public float chargeValue
    {
        get;
        set
        {
            // Clamping comes before the comparison, so setting 1.4 on a charge already at 1 raises
            // no event.
            var charge = Maths.Clamp01(value);
            if (AASettings.recalculationMode || charge == field)
                return;
            field = charge;
            _chargeUpdate?.Invoke(charge);
        }
    }

    void ISpawner.RespawnEvent(SpawnEvent? se) { }

    /// <summary>Turns to a point and aims the coming projectiles at it.</summary>
    public bool SetAttackTarget(Vector3 targetLogicalPosition)
    {
        // Turns the figure even if the target is then refused, unlike the overload for objects.
        LookAt(targetLogicalPosition.XY);
        return attackTarget.SetTarget(targetLogicalPosition, 0);
    }

    /// <summary>Turns to an object and has the coming projectiles follow it.</summary>
    public bool SetAttackTarget(IPositionable? obj)
    {
        // With null or a refused object, the previous target is dropped as well and the figure
        // keeps its facing.
        if (obj == null || !attackTarget.SetTarget(obj))
        {
            attackTarget.ResetTarget();
            return false;
        }
        LookAt(obj.logicalPosition.XY);
        return true;
    }

    /// <summary>
    /// Switching the override off without giving a position also sets the stored position back to
    /// the default.
    /// </summary>
    public void OverrideSpawnPointLogicalPosition(bool overriden, Vector3 logicalPosition = default)
    {
        isSpawnPointLogicalPositionOverriden = overriden;
        overridenSpawnPointLogicalPosition = logicalPosition;
    }

    public void SetProjectileFlyTime(float seconds) => projectileFlyTime = AATime.ToInt(seconds);

    public void SetProjectileFlySpeed(float speed) => projectileFlySpeed = speed;

    public void SetOnSpawnAction(OnSpawnActionDelegate? action) => _spawnRuntimeParams.OnSpawnAction = action;

    public void SetProjectileOnStartAction(ProjectileOnStartActionDelegate? action) =>
        _spawnRuntimeParams.ProjectileOnStartAction = action;

    public void SetProjectileOnCompleteAction(ProjectileOnCompleteActionDelegate? action) =>
        _spawnRuntimeParams.ProjectileOnCompleteAction = action;

    /// <summary>
    /// The spawn point override and the charge are not touched here and outlast the reset.
    /// </summary>
    private void ResetSpawning()
    {
        attackTarget.ResetTarget();
        spawnPointOffset = default;
        projectileFlyTime = UninitializedInt;
        projectileFlySpeed = UninitializedFloat;
        _spawnRuntimeParams.Clear();
    }
}
