/*
 * OnCreate registers TrySpawn with the battle updater, and Open enables it once there is an owner.
 * TrySpawn waits for the cooldown, spawns a bear and disables its own token, which stays off until
 * that bear's despawn calls WaitForNextBear.
 */
namespace Hexhold.Bosses;

/// <summary>Keeps one bear alive: the next comes a full cooldown after the last is gone.</summary>
public sealed class BearSpawnPoint : CreatureSpawnPoint
{
    internal SceneObjectPool _bearPool = null!;
    internal FixedCooldown _cooldown = null!;
    internal Template<HeroRevivalUI> _revivalUITemplate = null!;
    internal SceneObject _spawnPosition = null!;

    private readonly SerialDisposable _despawnWatch = new();
    private UpdateToken _spawner = null!;

    protected override void Open(PlayerController owner)
    {
        ShowIndicator(_revivalUITemplate, Scenes.Find(BossBuilder.CanvasName))
            .Init(_uiTransform.Position.XY, owner.playerColor, _cooldown);
        _spawner.enabled = true;
    }

    public void TrySpawn(UpdateToken token)
    {
        if (!_cooldown.IsReady())
            return;
        var bear = Spawn(WarriorType.Bear, _bearPool, _spawnPosition.Position.XY);
        // Assigning to the serial disposable drops the previous bear's subscription, and Take(1)
        // lets each subscription restart the cooldown only once.
        _despawnWatch.Disposable = bear.onDespawn.Take(1).Subscribe(_ => WaitForNextBear());
        token.enabled = false;
    }

    protected override void OnCreate() =>
        _spawner = BattleManager.updater.PassiveSubscribe(UpdateRank.SpawnPointCreateUnit, TrySpawn);

    protected override void OnDestroy()
    {
        _despawnWatch.Dispose();
        _spawner.Destroy();
    }

    private void WaitForNextBear()
    {
        _spawner.enabled = true;
        _cooldown.RestartCooldown();
    }
}
