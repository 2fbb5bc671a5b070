namespace Hexhold.Animation;

/// <summary>The callbacks that game code sets on an animator, copied into everything that it spawns.</summary>
public struct SpawnRuntimeParams
{
    public OnSpawnActionDelegate? OnSpawnAction;
    public ProjectileOnStartActionDelegate? ProjectileOnStartAction;
    public ProjectileOnCompleteActionDelegate? ProjectileOnCompleteAction;

    public void Clear() => this = default;

    public readonly void RunOnSpawnAction(AASpawnedObject obj) => OnSpawnAction?.Invoke(obj);

    public readonly void RunProjectileOnStartAction(AASpawnedProjectile projectile) =>
        ProjectileOnStartAction?.Invoke(projectile);

    public readonly void RunProjectileOnCompleteAction(ProjectileOnCompleteActionInfo info) =>
        ProjectileOnCompleteAction?.Invoke(info);
}
