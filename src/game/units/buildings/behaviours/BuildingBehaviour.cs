/*
 * Runs a building's own activity from an updater subscription made in OnCreate, which stays idle
 * until Init has passed in the dependencies. Each update first looks for a new owner and then runs
 * the timer that reduces the garrison. Subclasses extend Init, OnOwnerChanged and UpdateState, and
 * call the base in each.
 */
namespace Hexhold.Units;

/// <summary>What a building does by itself. The base only thins out an overfull garrison.</summary>
public class BuildingBehaviour : Component
{
    internal BuildingBehaviour? additionalBehaviour;
    protected BuildingPresenterProxy buildingPresenter = null!;
    protected BuildingModel buildingModel = null!;
    protected PoolRepository poolRepository = null!;
    protected DamageManager damageManager = null!;
    protected BattleState battleState = null!;
    private UpdateToken _update = null!;
    private PlayerModel? _lastOwner;
    private IncrementalTimer _unitsReduceTimer;

    public void Init(
        BuildingPresenterProxy proxy,
        BuildingModel model,
        PoolRepository poolRepository,
        DamageManager damageManager,
        BattleState battleState
    )
    {
        buildingPresenter = proxy;
        buildingModel = model;
        this.poolRepository = poolRepository;
        this.damageManager = damageManager;
        this.battleState = battleState;
        additionalBehaviour?.Init(proxy, model, poolRepository, damageManager, battleState);
        // Runs before the parameterless Init, so overrides of OnOwnerChanged cannot count on
        // anything that Init creates.
        OnOwnerChanged();
        Init();
        // Enabled last, so no update meets a half-prepared behaviour.
        _update.enabled = true;
    }

    protected virtual void Init() => additionalBehaviour?.Init();

    protected virtual void OnOwnerChanged()
    {
        _lastOwner = buildingModel.owner.Value;
        _unitsReduceTimer.Reset();
    }

    protected virtual void UpdateState(UpdateToken update)
    {
        // Ownership is polled, so subclasses get OnOwnerChanged before the rest of their update.
        if (buildingModel.owner.Value != _lastOwner)
            OnOwnerChanged();
        if (_unitsReduceTimer.IsTriggered(buildingModel.reduceSpeed, update.deltaTime))
            buildingModel.UnitsReduce();
    }

    protected override void OnCreate() =>
        _update = BattleManager.updater.PassiveSubscribe(UpdateRank.BuildingBehaviour, UpdateState);

    protected override void OnDisable() => _update.enabled = false;

    protected override void OnDestroy() => _update.Destroy();
}
