namespace Hexhold.Bosses;

/// <summary>Keeps one bear alive: the next comes a full cooldown after the last is gone.</summary>
public sealed class BearSpawnPoint : SpawnPoint
{
    internal VariableDictionary _variables = null!;
    internal SceneObjectPool _bearPool = null!;
    internal FixedCooldown _cooldown = null!;
    internal Template<HeroRevivalUI> _revivalUITemplate = null!;
    internal SceneObject _uiTransform = null!;
    internal SceneObject _spawnPosition = null!;
    internal Action? _onSpawn;

    private readonly SerialDisposable _despawnWatch = new();
    private PlayerController _playerController = null!;
    private BattleState _battleState = null!;
    private DamageManager _damageManager = null!;
    private UpdateToken _spawner = null!;

    public override void Init(
        PlayerController playerController,
        BattleState battleState,
        DamageManager damageManager,
        PoolRepository poolRepository,
        IBattleEventListener battleEventListener
    )
    {
        _playerController = playerController;
        _battleState = battleState;
        _damageManager = damageManager;
        this.InitBehaviors();
        _revivalUITemplate
            .Instantiate(Scenes.Find(BossBuilder.CanvasName))
            .Init(_uiTransform.Position.XY, playerController.playerColor, _cooldown);
        _spawner.enabled = true;
    }

    public void TrySpawn(UpdateToken token)
    {
        if (!_cooldown.IsReady())
            return;
        var bear = NPCPresenter.Create(
            WarriorType.Bear,
            1,
            _playerController,
            _spawnPosition.Position.XY,
            _bearPool,
            _battleState,
            _damageManager,
            _variables
        );
        this.Inject<ICombatUnitPresenter>(bear);
        _despawnWatch.Disposable = bear.onDespawn.Take(1).Subscribe(_ => WaitForNextBear());
        token.enabled = false;
        _onSpawn?.Invoke();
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
