namespace Hexhold.Units;

/// <summary>A cemetery: draws in the souls of warriors of any side who fall nearby, and raises skeletons from them.</summary>
public sealed class SkeletonSpawnPoint : SpawnPoint
{
    internal VariableDictionary _variables = null!;
    internal SceneObjectPool _skeletonPool = null!;
    internal SkeletonSpawnSettings _spawnSettings = new();
    internal Template<SkeletonRevivalUI> _revivalUITemplate = null!;
    internal SceneObject _uiTransform = null!;
    internal Collider2D _colliderTakingSouls = null!;
    internal SceneObject _soulTargetPoint = null!;
    internal SceneObject _spawnPointsRoot = null!;
    internal Action? _onSpawn;

    private PlayerController _playerController = null!;
    private BattleState _battleState = null!;
    private DamageManager _damageManager = null!;
    private Vector2[] _spawnPositions = [];

    public ObservableValue<float> soulsCount { get; } = new(0);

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
            .Instantiate(BattleManager.instance!.battleUIController.rootSquadUI)
            .Init(_uiTransform.Position.XY, soulsCount, _spawnSettings);
        EventDispatcher.Subscribe(EventName.OnUnitDead, CheckUnitDeath);
        _spawnPositions = [.. _spawnPointsRoot.Children.Select(grave => grave.Position.XY)];
    }

    protected override void OnDestroy() => EventDispatcher.Unsubscribe(EventName.OnUnitDead, CheckUnitDeath);

    private void CheckUnitDeath(object[] args)
    {
        if (
            args is [ICombatUnitPresenter unit, DeadSoul soul]
            && _colliderTakingSouls.OverlapPoint(unit.logicalPosition.XY)
        )
            soul.MoveToCemetery(_soulTargetPoint.Position, AddSoul);
    }

    private void AddSoul()
    {
        var souls = soulsCount.Value + _spawnSettings.warriorToSoulCoefficient;
        for (; souls >= _spawnSettings.maxSoulsCount; souls -= _spawnSettings.maxSoulsCount)
            SpawnSkeleton();
        soulsCount.Value = souls;
    }

    private void SpawnSkeleton()
    {
        var grave = _spawnPositions[Rng.Range(0, _spawnPositions.Length)];
        var skeleton = NPCPresenter.Create(
            WarriorType.Skeleton,
            1,
            _playerController,
            grave,
            _skeletonPool,
            _battleState,
            _damageManager,
            _variables
        );
        this.Inject<ICombatUnitPresenter>(skeleton);
        _onSpawn?.Invoke();
    }
}
