/*
 * Builds a PlayerModel for each side that has a controller at construction time, filling gaps in
 * the army's settings from the controller and the level. Two fixed-step timers per side then
 * change its points and food, and a subscription keeps its crowns in step with its points. Dispose
 * stops these timers and subscriptions but leaves the models alone, which their controllers
 * dispose.
 */
namespace Hexhold.BattleCore;

/// <summary>Holds the model of each side and runs the timers that bring food and drain points.</summary>
public sealed class BattleRepository : IDisposable
{
    public const int POINTS_REDUCE_BY_SEC = -1;

    private readonly CompositeDisposable compositeDisposable = [];
    private readonly PlayerControllersRepository playerControllersRepository;
    private readonly Func<bool>? isPointsLockedPredicate;

    public BattleRepository(
        CoreManager coreManager,
        Levelparameters levelParameters,
        PlayerControllersRepository playerControllersRepository,
        Func<bool>? isPointsLockedPredicate
    )
    {
        this.coreManager = coreManager;
        this.levelParameters = levelParameters;
        this.playerControllersRepository = playerControllersRepository;
        this.isPointsLockedPredicate = isPointsLockedPredicate;
        // Has to come last, since building the models reads the fields set above.
        InitModels(playerControllersRepository.GetActivePlayers());
    }

    public Dictionary<Player, PlayerModel> playerModels { get; } = [];
    public CoreManager coreManager { get; }
    public Levelparameters levelParameters { get; }

    /// <summary>The warriors of all sides but the neutral one.</summary>
    public Observable<int> overallUnitsCount { get; private set; } = null!;

    /// <summary>How many of the level's crown thresholds the points reach.</summary>
    public int GetCrown(int points)
    {
        var thresholds = levelParameters.crownsPoints;
        var crowns = 0;
        // Stops at the first threshold not reached, so the list must ascend. With 10, 20, 30, a
        // score of 25 gives 2 crowns.
        while (crowns < thresholds.Count && points >= thresholds[crowns])
            crowns++;
        return crowns;
    }

    public void Dispose() => compositeDisposable.Dispose();

    private void InitModels(Player[] players)
    {
        foreach (var player in players)
            playerModels.Add(player, MakePlayerModel(player));

        // Aggregate has no seed, so at least one side other than the neutral one must exist, or it
        // throws.
        overallUnitsCount = playerModels
            .Values.Where(model => model.player != Player.Neutral)
            .Select(model => model.unitsCount)
            .Aggregate((sum, next) => sum.CombineLatest(next, (a, b) => a + b));
    }

    private PlayerModel MakePlayerModel(Player player)
    {
        var army = levelParameters.battleMissionModel.battleConfig.GetArmyConfig(player);
        var controller = playerControllersRepository.GetPlayerController(player);
        // The neutral side, and a side whose hero is missing or at level 0, use the controller's
        // stamina settings.
        var stamina =
            player != Player.Neutral && army.heroTTX is { level: > 0 } hero
                ? hero.stamina
                : controller.aiStaminaSettings;
        // A negative amount means "not set" and falls back; an explicit 0 is kept. The same goes
        // for income and period below.
        var food = army.foodStartAmount < 0 ? controller.settings.initFood : army.foodStartAmount;
        var income = army.foodIncreaseAmount < 0 ? levelParameters.foodIncreaseAmount : army.foodIncreaseAmount;
        var period = army.foodIncreaseSeconds >= 0f ? army.foodIncreaseSeconds : levelParameters.foodIncreaseSeconds;

        var model = new PlayerModel(
            player,
            army,
            stamina,
            food,
            controller.settings.initGold,
            levelParameters.initPoints
        );
        Repeat(1f, () => DrainPoints(model));
        Repeat(period, () => model.food.Value += income);
        compositeDisposable.Add(model.points.Subscribe(points => model.crowns.Value = GetCrown(points)));
        return model;
    }

    private void DrainPoints(PlayerModel model)
    {
        // Points drain only while a predicate is present and returns false.
        if (isPointsLockedPredicate?.Invoke() == false)
            model.AddPoints(POINTS_REDUCE_BY_SEC);
    }

    /// <summary>Runs the action on the next fixed step, then once per period of game time.</summary>
    private void Repeat(float seconds, Action action)
    {
        var periodMs = Maths.RoundToInt(seconds * 1000f);
        var remainingMs = 0;
        compositeDisposable.Add(
            Streams.EveryFixedUpdate.Subscribe(_ =>
            {
                if (remainingMs <= 0)
                {
                    // Adding the period instead of assigning it carries the overshoot over, so the
                    // average rate holds. With a period of 50 ms and steps of 20 ms, the action
                    // runs on steps 0, 3 and 5, that is after 60 ms and then 40 ms. A period of 0
                    // runs it on every step.
                    remainingMs += periodMs;
                    action();
                }
                remainingMs -= Maths.RoundToInt(Time.FixedDelta * 1000f);
            })
        );
    }
}
