namespace Hexhold.Units;

/// <summary>A lair that brings forth creatures one at a time, under an indicator of the next one's coming.</summary>
public abstract class CreatureSpawnPoint : SpawnPoint
{
    internal VariableDictionary _variables = null!;
    internal SceneObject _uiTransform = null!;
    internal Action? _onSpawn;

    private AlphaGroup? _indicator;
    private PlayerController _playerController = null!;
    private BattleState _battleState = null!;
    private DamageManager _damageManager = null!;

    public sealed override void Init(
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
        Open(playerController);
    }

    /// <summary>Shows the indicator and begins to wait for whatever brings a creature.</summary>
    protected abstract void Open(PlayerController owner);

    /// <summary>It lies over the fog, where it would give away a lair that nobody has seen yet.</summary>
    protected T ShowIndicator<T>(Template<T> template, SceneObject? canvas)
        where T : Component
    {
        var indicator = template.Instantiate(canvas);
        _indicator = indicator.Object.GetOrAdd<AlphaGroup>();
        return indicator;
    }

    protected override void LateUpdate() =>
        _indicator?.Alpha = BattleManager.fogOfWarGrid.IsCellExplored(Position.XY) ? 1 : 0;

    protected NPCPresenter Spawn(WarriorType type, SceneObjectPool pool, Vector2 position)
    {
        var creature = NPCPresenter.Create(
            type,
            1,
            _playerController,
            position,
            pool,
            _battleState,
            _damageManager,
            _variables
        );
        this.Inject<ICombatUnitPresenter>(creature);
        _onSpawn?.Invoke();
        return creature;
    }
}
