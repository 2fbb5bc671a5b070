namespace Hexhold.Animation;

/// <summary>What a spawned object knows of the thing that spawned it.</summary>
public interface ISpawner : IPositionable, ILoggable
{
    Subscription SpawnerWasStopped_subscription { get; }
    bool isSpawnerStopped { get; }
    float angle { get; }
    IAngleUpdater? angleUpdater { get; }
    int direction { get; }
    IDirectionUpdater? directionUpdater { get; }
    ISpawnPointInfoProvider? spawnPointInfoProvider { get; }
    SceneObject sceneObject => Object;
    int objectNameHash { get; }
    IChargeUpdater? chargeUpdater { get; }

    /// <summary>Milliseconds that its projectiles fly; not positive when the projectile decides.</summary>
    int projectileFlyTime { get; }

    /// <summary>Speed of its projectiles, which wins over the fly time; not positive when not set.</summary>
    float projectileFlySpeed { get; }
    SpawnRuntimeParams spawnRuntimeParams { get; }
    void RespawnEvent(SpawnEvent? se);
}
