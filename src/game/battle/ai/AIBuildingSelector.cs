/*
 * Plays one side without a human. OnInit creates the action registry and starts two routines: one
 * carries out queued actions at a fixed pace, the other waits for the road search and then builds
 * the decisions and subscribes Tick. From then on each elapsed interval refreshes the shared state
 * cache and registry, lets the decisions run in a fixed order, and checks construction. Decisions
 * only fill the registry's queue, so thinking and sending run on separate clocks and can be
 * switched off separately. The decision fields stay null until the road search has ended.
 */
namespace Hexhold.BattleAI;

/// <summary>
/// The computer opponent of one side. Every few seconds it looks at the battle, queues sendings, uses abilities,
/// buys buffs and builds; the queued sendings are carried out one at a time, at a human's pace.
/// </summary>
public sealed partial class AIBuildingSelector : BaseBuildingSelector
{
    public const string AI_PARAMETERS_PATH = "AIParameters";
    public const float ABILITY_COUNT_DIVIDER = 3f;
    public const float ABILITY_COUNT_POWER_FACTOR = 1.2f;

    /// <summary>
    /// One DoAction call per delay, so ten queued sendings need about three seconds to leave.
    /// </summary>
    private const float ActionDelay = 0.3f;

    /// <summary>A road counts as passing a building when it comes this near to the reach of a tower there.</summary>
    private const float AvoidMargin = 0.5f;

    /// <summary>
    /// Milliseconds, read anew for each interval, so a change applies from the next roll. The
    /// defaults give 2 to 5 seconds, or 1 second in rating fights.
    /// </summary>
    public float FSM_UPDATE_MS_MIN = 2000f;
    public float FSM_UPDATE_MS_MAX = 5000f;
    public float FSM_UPDATE_MS_RATING = 1000f;
    /// <summary>
    /// These delays count TryUseAbility calls made while the ability can be produced, not seconds.
    /// Like the has flags and the position border below, they are read once in InitStateMachine, so
    /// later changes do not reach the selectors.
    /// </summary>
    public int mercenariesMaxTicksDelay = 10;
    public int arrowsMaxTicksDelay = 15;
    public int dragonMaxTicksDelay = 20;
    public bool hasMercenaries = true;
    public bool hasArrows = true;
    public bool hasDragon = true;
    public float aiAbilityUsingPositionBorder = 0.7f;
    /// <summary>
    /// Read once, when OnInit creates the registry.
    /// </summary>
    public float defencePossibilityModifier = 1f;

    /// <summary>Off, it still decides and builds but never sends.</summary>
    public bool IsEnabledAI = true;

    /// <summary>
    /// The _can flags are read at every update and may be switched during the battle.
    /// </summary>
    public bool _canAttack = true;
    public bool _canDefend = true;
    public bool _canCounterAttack = true;
    public bool _canUseAbility = true;
    public bool _canUseAccumulation = true;
    public bool _canUseBuffs = true;

    /// <summary>
    /// The comparer, the sending selector and the attack decision receive this object in
    /// InitStateMachine. To use a copy, such as one from AttackingFrom, assign it before then.
    /// </summary>
    internal AIParameters aiParameters = BattleData.AIParameters;

    private BattleManager battleManager = null!;
    private ArmyConfig armyConfig = null!;
    private AIBattleActionsRegistry battleActionsRegistry = null!;
    private AIBattleStateCache aiBattleStateCache = null!;
    private ScenePathsInfo scenePathsInfo = null!;
    private DefendDecision defendDecision = null!;
    private AttackDecision attackDecision = null!;
    private AccumulateDecision accumulateDecision = null!;
    private AbilityDecision abilityDecision = null!;
    private BuffDecision buffDecision = null!;
    private PocketSquadsManager? _pocketSquadsManager;
    private Predicate<Player> playerFilter = null!;
    private float _aiUpdateInterval;
    private IncrementalTimer _updateTimer;

    /// <summary>Pauses both thinking and sending, without losing what is queued.</summary>
    public bool disableAI { get; set; }

    private BattleType battleType => battleManager.levelParameters.battleMissionModel.battleType;

    /// <summary>Buffs would eat the food for its ruins, and one producer alone may besiege the last towers for ever.</summary>
    private bool IsSavingForLastBlow =>
        attackDecision.IsEnemyAtItsEnd
        && aiBattleStateCache.aiBuildings.Any(building => building.buildingType == BuildType.Ruin);

    /// <summary>
    /// A deferred query: the ability selectors keep it for the whole battle, and each enumeration
    /// compares the current owners again, so a captured building drops out by itself.
    /// </summary>
    private IEnumerable<BuildingPresenterProxy> enemyBuildings =>
        battleState.Buildings.Where(building => building.controller != controller);

    /// <summary>
    /// Deferred in the same way, so selectors created once still see squads that take the field
    /// later.
    /// </summary>
    private IEnumerable<SquadPresenter> enemySquadsOnField =>
        battleState.SquadsOnField.Where(squad => squad.controller != controller);

    /// <summary>
    /// Sets the filter that DoDecisions passes to the position analysis, so it has to run before
    /// the first tick.
    /// </summary>
    public override void OnAllControllersInitialized()
    {
        var humanController = battleManager.playerControllersRepository.GetHumanController();
        playerFilter = player => player == humanController.player;
    }

    /// <summary>
    /// The order matters: the registry needs the player, the pocket squads manager needs the
    /// registry, and both routines use what was created before them.
    /// </summary>
    protected override void OnInit()
    {
        battleManager = controller.battleManager;
        armyConfig = controller.playerModel.armyConfig;
        InitConstruction();
        battleActionsRegistry = new AIBattleActionsRegistry(controller.player, defencePossibilityModifier);
        _pocketSquadsManager = new PocketSquadsManager(controller, battleActionsRegistry);
        StartRoutine(CheckActionsAsync());
        StartRoutine(CalculatePathCombinations());
    }

    /// <summary>
    /// Needs the objects made by InitStateMachine; called earlier, it would fail on the null cache.
    /// </summary>
    public void UpdateAI()
    {
        DoDecisions();
        CheckBuildingConstruction();
    }

    /// <summary>
    /// The null check covers steps that come before OnInit or after OnDestroy.
    /// </summary>
    protected override void FixedUpdate() => _pocketSquadsManager?.Update();

    protected override void OnDestroy()
    {
        _pocketSquadsManager?.Dispose();
        _pocketSquadsManager = null;
    }

    /// <summary>
    /// May start before the decisions exist, because it touches only the registry, which OnInit has
    /// already created.
    /// </summary>
    private IEnumerator CheckActionsAsync()
    {
        while (true)
        {
            if (!disableAI && IsEnabledAI)
                battleActionsRegistry.DoAction();
            yield return Wait.Seconds(ActionDelay);
        }
    }

    private IEnumerator CalculatePathCombinations()
    {
        // The buildings are placed after the controllers start.
        yield return null;
        scenePathsInfo = new ScenePathsInfo(
            battleState,
            armyConfig.GetBuildingTTX(BuildType.Tower).attackDistance + AvoidMargin
        );
        // Ticks are subscribed only after the search has finished, so no decision judges a sending
        // by incomplete roads.
        while (scenePathsInfo.pending)
            yield return null;
        InitStateMachine();
    }

    private void InitStateMachine()
    {
        var registry = battleActionsRegistry;
        // Cache, registry and sending selector are single shared instances: what defence does to
        // them is seen by attack in the same update.
        var cache = aiBattleStateCache = new AIBattleStateCache(battleState, controller);
        var comparer = new BuildingToSendComparer(scenePathsInfo, aiParameters, controller, cacheCapacity: 20);
        var sending = new SendingSelector(cache, scenePathsInfo, comparer, registry, aiParameters);

        defendDecision = new DefendDecision(controller, registry, cache, sending, Always);
        attackDecision = new AttackDecision(aiParameters, registry, cache, sending, _pocketSquadsManager, Always);
        accumulateDecision = new AccumulateDecision(registry, cache, scenePathsInfo, Always);
        abilityDecision = new AbilityDecision(
            registry,
            MakeAbilityFactories(),
            aiAbilityUsingPositionBorder,
            armyConfig.maxAbilitiesForAI,
            Always
        );
        buffDecision = new BuffDecision(controller, cache, Always);

        _aiUpdateInterval = GenerateUpdateInterval();
        // Subscribed last, because Tick reaches every object assigned above.
        BattleManager.updater.ActiveSubscribe(UpdateRank.AI, Tick);

        // The condition given to the decisions holds at all times; the _can flags are tested in
        // DoDecisions instead.
        static bool Always() => true;
    }

    private void Tick(UpdateToken update)
    {
        if (!_updateTimer.IsTriggered(_aiUpdateInterval, update.deltaTime))
            return;
        // A paused interval is still used up and a new one rolled, so after a pause the next
        // decision waits for the running interval to end. IsEnabledAI is not tested here, which is
        // why deciding and building go on without it.
        if (!disableAI)
            UpdateAI();
        _aiUpdateInterval = GenerateUpdateInterval();
    }

    private float GenerateUpdateInterval() =>
        (battleType == BattleType.Rating ? FSM_UPDATE_MS_RATING : Rng.Range(FSM_UPDATE_MS_MIN, FSM_UPDATE_MS_MAX))
        / 1000f;

    /// <summary>All decisions run. They share the available power, so the earlier ones are served first.</summary>
    private void DoDecisions()
    {
        // The position, the cache and the available actions must be refreshed before any decision,
        // or the decisions would work on the previous update's battle.
        var info = battleManager.battleStateAnalyzer.analyzeInfo;
        battleActionsRegistry.battlePosition = info.GetPositionFor(controller.player, playerFilter);
        aiBattleStateCache.UpdateInfo();
        battleActionsRegistry.GenerateAvailableActions(info);

        defendDecision.canCounterAttack = _canCounterAttack;
        if (_canDefend)
            defendDecision.Update();
        if (_canAttack)
            attackDecision.Update();
        if (_canUseAccumulation)
            accumulateDecision.Update();
        if (_canUseAbility)
            abilityDecision.Update();
        // Runs after the attack decision and the cache refresh, since the saving test reads both.
        if (_canUseBuffs && !IsSavingForLastBlow)
            buffDecision.Update();
    }

    /// <summary>
    /// Each factory is made even when its has flag is off; the flag only leaves a null in the
    /// array, so the consumer must accept empty places. The hero has no flag because its selector
    /// declines by itself when there is no hero of level 1 or more.
    /// </summary>
    private IAIAbilitySelector?[] MakeAbilityFactories()
    {
        var mercenaries = MakeFactory<MercenariesFactory>(AbilityType.Mercenaries);
        var dragon = MakeFactory<DragonFactory>(AbilityType.Dragon);
        var arrows = MakeFactory<ArrowsFactory>(AbilityType.Arrows);
        var hero = MakeFactory<HeroFactory>(AbilityType.Hero);
        return
        [
            hasMercenaries
                ? new MercenariesSelector(
                    mercenaries,
                    AreasOf(mercenaries),
                    enemyBuildings,
                    armyConfig,
                    mercenariesMaxTicksDelay,
                    GetAbilityCount()
                )
                : null,
            hasDragon
                ? new DragonSelector(dragon, AreasOf(dragon), enemyBuildings, dragonMaxTicksDelay, GetAbilityCount())
                : null,
            hasArrows
                ? new ArrowsSelector(
                    arrows,
                    AreasOf(arrows),
                    enemySquadsOnField,
                    arrowsMaxTicksDelay,
                    GetAbilityCount()
                )
                : null,
            new HeroSelector(hero, AreasOf(hero), enemyBuildings, enemySquadsOnField, armyConfig, maxTicksDelay: 1),
        ];

        SceneObjectPool AreasOf(AbilityFactory factory) => poolRepository.GetSelectionAreaPool(factory.abilityType);
    }

    /// <summary>
    /// The cast demands that the maker return exactly the kind of factory belonging to the ability
    /// type. AddTo binds the factory's lifetime to this selector.
    /// </summary>
    private T MakeFactory<T>(AbilityType type)
        where T : AbilityFactory
    {
        var factory = (T)abilityFactoryMaker.MakeFactory(type, false);
        factory.AddTo(this);
        return factory;
    }

    /// <summary>In rating fights the allowance grows with the player's league and winning streak.</summary>
    private int GetAbilityCount()
    {
        if (battleType != BattleType.Rating)
            return armyConfig.maxAbilitiesForAI;

        var streak = battleManager.coreManager.UserData.RatingFights.winLoseRatio;
        // A lower league number or a longer streak raises the standing. The floor at zero matters
        // because a negative base with the fractional exponent below would give NaN.
        var standing = Math.Max(
            0,
            DataManager.GetMaxLeaguesCount() - DataManager.GetCurrentLeague()!.leagueNumber + streak
        );
        // The exponent is 1.2 * 1.2 = 1.44. A standing of 4 gives 4^1.44 = 7.36, plus 0.5 rounds
        // to 8, so the roll lies between 4 / 3 and 8.
        var upper = Maths.RoundToInt(
            MathF.Pow(standing, ABILITY_COUNT_POWER_FACTOR * ABILITY_COUNT_POWER_FACTOR) + 0.5f
        );
        // The cast drops the fraction, so a standing of 1, rolled from 0.33 up to 2, can end as 0,
        // and then that ability is not used in this battle.
        return (int)Rng.Range(standing / ABILITY_COUNT_DIVIDER, upper);
    }
}
