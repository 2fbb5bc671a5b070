/*
 * Ties one side's model to the selector that decides for it. Init must run first, as it supplies
 * the battle manager and model that the other methods read, and it passes them on to the selector.
 * OnAllControllersInitialized follows once all sides have been through Init. Kill takes the side
 * out of the battle, and destroying the controller disposes its model.
 */
namespace Hexhold.BattleCore;

/// <summary>A side's presence in the scene: its model, its colour and its decision maker.</summary>
public sealed class PlayerController : Component
{
    public Color playerColor;

    /// <summary>The stamina of a side that has no hero.</summary>
    public StaminaSettings aiStaminaSettings = new(3, 5f);

    internal BaseBuildingSelector? buildingSelector;
    internal Player _player;
    internal PlayerControllerSettings? _settings;

    private PoolRepository poolRepository = null!;
    private BattleEventsObserver battleEventsObserver = null!;

    public BattleManager battleManager { get; private set; } = null!;
    public PlayerModel playerModel { get; internal set; } = null!;
    public Player player => _player;
    public BaseBuildingSelector? selector => buildingSelector;
    /// <summary>
    /// Falls back to zero food and gold when no settings were assigned.
    /// </summary>
    public PlayerControllerSettings settings => _settings ??= new PlayerControllerSettings();
    public bool isLocalHuman => buildingSelector is HumanSelector;

    public void Init(
        BattleManager battleManager,
        PlayerModel playerModel,
        Color color,
        PoolRepository poolRepository,
        BattleEventsObserver battleEventsObserver
    )
    {
        this.battleManager = battleManager;
        this.playerModel = playerModel;
        playerColor = color;
        this.poolRepository = poolRepository;
        this.battleEventsObserver = battleEventsObserver;
        // Comes last because the selector's own set-up runs inside this call and may already read
        // this controller. Sides later in the order are not initialized yet, so work that needs
        // them belongs in OnAllControllersInitialized.
        InitBuildingSelector();
    }

    public void OnAllControllersInitialized() => buildingSelector?.OnAllControllersInitialized();

    /// <summary>
    /// A building that the army does not list counts as level 1.
    /// </summary>
    public int GetBuildingLevel(BuildType buildType) => playerModel.armyConfig.FindBuildingTTX(buildType)?.level ?? 1;

    /// <summary>Ends the side: its buildings fall to the neutral side and its units die.</summary>
    public void Kill()
    {
        var neutral = battleManager.playerControllersRepository.GetPlayerController(Player.Neutral);
        var state = battleManager.battleState;
        // Copied to a list first, here and in the loops below, so that captures and deaths may
        // change the battle's collections while the loop runs.
        foreach (var building in state.Buildings.Where(building => building.controller == this).ToList())
        {
            // Left to itself, a dying building would come back as a ruin of the side that is out.
            if (building.TryGetFactory(out var factory))
                factory.ConstructBuilding(BuildType.Ruin, Player.Neutral);
            building.concreteModel.Suicide();
            building.TryCaptureBy(neutral);
        }
        foreach (var squad in state.SquadsOnField.Where(squad => squad.controller == this).ToList())
            squad.model?.Suicide();
        foreach (var hero in state.Heroes.Where(hero => hero.controller == this).ToList())
            hero.model?.Suicide();
    }

    /// <summary>
    /// The model is still null if the controller is destroyed before Init, for example when
    /// AddController replaces it.
    /// </summary>
    protected override void OnDestroy() => playerModel?.Dispose();

    private void InitBuildingSelector()
    {
        // A side without a selector is valid: it has a model but nobody deciding for it.
        if (buildingSelector == null)
            return;
        var state = battleManager.battleState;
        var maker = new AbilityFactoryMaker(
            this,
            battleEventsObserver,
            state,
            battleManager.damageManager,
            poolRepository
        );
        buildingSelector.Init(
            this,
            state,
            maker,
            poolRepository,
            battleManager.battleGraphicsRepository,
            battleEventsObserver
        );
    }
}
