namespace Hexhold.BattleCore;

/// <summary>The decision maker of a side: the human's input or a computer opponent.</summary>
public abstract class BaseBuildingSelector : Component
{
    public PlayerController controller { get; private set; } = null!;
    public BattleState battleState { get; private set; } = null!;
    public AbilityFactoryMaker abilityFactoryMaker { get; private set; } = default!;
    public BattleEventsObserver battleEventsObserver { get; private set; } = null!;
    public PoolRepository poolRepository { get; private set; } = null!;
    public BattleGraphicsRepository graphicsRepository { get; private set; } = null!;

    /// <summary>Runs before the buildings are placed, so their list is still empty.</summary>
    public void Init(
        PlayerController controller,
        BattleState battleState,
        AbilityFactoryMaker abilityFactoryMaker,
        PoolRepository poolRepository,
        BattleGraphicsRepository graphicsRepository,
        BattleEventsObserver battleEventsObserver
    )
    {
        this.controller = controller;
        this.battleState = battleState;
        this.abilityFactoryMaker = abilityFactoryMaker;
        this.poolRepository = poolRepository;
        this.graphicsRepository = graphicsRepository;
        this.battleEventsObserver = battleEventsObserver;
        OnInit();
    }

    public virtual void OnAllControllersInitialized() { }

    /// <summary>The rest of <see cref="Init"/>, once what it was given is in place.</summary>
    protected abstract void OnInit();
}
