/*
 * Gives battle tests a field, a config with round numbers and short ways to reach the running
 * battle. A test first adjusts Config and calls Place, then calls StartBattle, which loads the
 * field, fills the garrisons and initialises the battle; squads and abilities can be made only
 * after that, because they use the live BattleManager. Computer players are switched off and the
 * battle condition reports nothing, so what happens comes from the test's own orders.
 */
namespace Hexhold.Tests.Units;

/// <summary>A real battle on an open field, with round numbers, no computer opponent and no way to end.</summary>
public abstract class ArenaTest : Backend.StartedGameTest
{
    protected const Player Blue = Player.Player1;
    protected const Player Red = Player.Player2;

    /// <summary>
    /// Runs parallel to Field.buildings: Place adds one entry to both, and StartBattle pairs them
    /// by position.
    /// </summary>
    private readonly List<int> _garrisons = [];

    protected ArenaTest()
    {
        Start();
        Config = ConfigBuilderUtility.CreateBattleConfigFromDefault();
        foreach (var army in Config.armies)
        {
            army.foodIncreaseAmount = 0;
            foreach (var unit in army.unitsTTX)
                (unit.health, unit.attackDamage, unit.attackInterval, unit.moveSpeed) = (30, 10, 1, 2);
            // Production is zero by default, so garrisons change only when a test causes it or
            // raises the amount. Ruins keep their default numbers.
            foreach (var building in army.buildingsTTX.Where(building => building.type != BuildType.Ruin))
                (building.health, building.produceAmount, building.produceInterval, building.unitsCapacity) = (
                    40,
                    0,
                    1,
                    20
                );
        }
    }

    protected BattleConfig Config { get; }
    protected BattleField Field { get; } = new();
    protected static BattleManager Battle => BattleManager.instance;
    protected static List<SquadPresenter> Squads => Battle.battleState.SquadsOnField;

    protected static PlayerController Side(Player player) =>
        Battle.playerControllersRepository.GetPlayerController(player);

    /// <summary>
    /// Compares coordinates exactly and throws when no building, or more than one, stands at the
    /// spot.
    /// </summary>
    protected static BuildingPresenterProxy BuildingAt(float x, float y = 0) =>
        Battle.battleState.Buildings.Single(building => building.Position.XY == new Vector2(x, y));

    /// <summary>An idle squad, which can be found and hit but does nothing until it is given a destination.</summary>
    protected static SquadPresenter Squad(
        Player owner,
        float x,
        float y = 0,
        WarriorType type = WarriorType.Swordsman,
        int warriors = 1
    )
    {
        var model = CombatUnitModelFactory.MakeSquadModel(Side(owner).playerModel, type, warriors);
        return SquadPresenter.Create(
            Battle.damageManager,
            model,
            Battle.poolRepository,
            Side(owner),
            new Vector2(x, y),
            Battle.battleState
        );
    }

    /// <summary>
    /// A squad without a model reads as 0, so a destroyed squad and one with no armor left look the
    /// same to a test.
    /// </summary>
    protected static int Armor(SquadPresenter squad) => squad.concreteModel?.armorPoints.Value ?? 0;

    protected static AbilityFactory Ability(AbilityType type, Player owner = Blue)
    {
        // Each call makes a new factory and steps the battle until its cooldown has run out, so
        // time passes before the caller gets it.
        var maker = new AbilityFactoryMaker(
            Side(owner),
            Battle.battleEventsObserver,
            Battle.battleState,
            Battle.damageManager,
            Battle.poolRepository
        );
        var factory = maker.MakeFactory(type);
        Until(() => factory.canProduceOne.Value, $"{type} to be ready");
        return factory;
    }

    protected ArmyConfig Army(Player player) => Config.GetArmyConfig(player);

    /// <summary>
    /// Has effect only before StartBattle, which registers the field and loads it.
    /// </summary>
    protected void Place(BuildType type, Player owner, float x, float y = 0, int swordsmen = 0)
    {
        Field.buildings.Add(
            new()
            {
                type = type,
                owner = owner,
                at = new Vector2(x, y),
            }
        );
        _garrisons.Add(swordsmen);
    }

    protected void StartBattle(bool fog = false)
    {
        BattleScenes.Register(Field);
        Scenes.Load(Field.SceneName);
        // Relies on the scene returning buildings in the order they were placed. It must come
        // before Battle.Init so that the battle starts with these garrisons.
        foreach (var (building, swordsmen) in Scenes.FindAll<BuildingPresenterImplementation>().Zip(_garrisons))
            building.settings.SetAmount(WarriorType.Swordsman, swordsmen);

        SceneObject.Create("Truce").Add<NeverEnds>();
        Config.Init();
        Battle.Init(
            null,
            new BattleMissionModel(new MissionModelObject { EnableFogOfWar = fog }, Config, new DefaultBattleRunner())
        );
        Battle.DisableAI(true);
        Step();
    }

    private sealed class NeverEnds : BattleCondition
    {
        /// <summary>
        /// Ignoring onBattleEnd means no end is ever announced, even when one side has nothing
        /// left.
        /// </summary>
        public override void Init(
            BattleState battleState,
            BattleRepository battleRepository,
            PlayerControllersRepository playerControllersRepository,
            Observable<BattleConditionEvent> onBattleEnd
        ) { }
    }
}
