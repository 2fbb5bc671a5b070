namespace Hexhold.BattleCore;

/// <summary>One side's state during a battle.</summary>
public sealed class PlayerModel : IDisposable
{
    public const float UNITS_COUNT_UPDATE_SECONDS = 0.5f;

    private readonly UpdateToken _update;
    private float _previousUpdateTime;

    public PlayerModel(
        Player player,
        ArmyConfig armyConfig,
        StaminaSettings staminaSettings,
        int initFood,
        int initGold,
        int initPoints
    )
    {
        this.player = player;
        this.armyConfig = armyConfig;

        // The model keeps its own copy, since a restarted battle hands in the same settings again.
        var rate = staminaSettings.staminaCooldown;
        this.staminaSettings = new StaminaSettings(staminaSettings.maxStamina, rate > 0f ? 1f / rate : rate);

        _update = BattleManager.updater.ActiveSubscribe(UpdateRank.Stamina, UpdateStamina);
        food = new(initFood);
        gold = new(initGold);
        points = new(initPoints);
        stamina = new(staminaSettings.maxStamina);
        unitsCount = Observable.Defer(() =>
            Streams.Interval(UNITS_COUNT_UPDATE_SECONDS).Select(_ => CountWarriors()).Prepend(CountWarriors())
        );
    }

    public Player player { get; }
    public ArmyConfig armyConfig { get; }
    public StaminaSettings staminaSettings { get; }
    public ObservableValue<int> food { get; }
    public ObservableValue<int> gold { get; }
    public ObservableValue<int> points { get; }
    public ObservableValue<int> crowns { get; } = new(0);
    public ObservableValue<int> stamina { get; }

    /// <summary>The elapsed share of the wait for the next stamina point.</summary>
    public ObservableValue<float> staminaProduceProgress { get; } = new(0f);

    public List<SquadModel> squads { get; } = [];

    /// <summary>The warriors in all the side's squads: at once, then twice a second.</summary>
    public Observable<int> unitsCount { get; }

    public bool TryRemoveStamina(Vector2 removePlace, int count = 1)
    {
        if (stamina.Value < count)
            return false;

        stamina.Value -= count;
        BattleEvents.OnBattleResourceRemove.Send(
            new ResourceEffectInfo(BattleResource.Stamina, 1, removePlace, AbilityType.Mercenaries, player)
        );
        return true;
    }

    public void SetMaxStamina()
    {
        _previousUpdateTime = Time.Now;
        stamina.Value = staminaSettings.maxStamina;
    }

    public void AddPoints(int addedValue) => points.Value = Math.Max(0, points.Value + addedValue);

    public void Dispose()
    {
        _update.Destroy();
        foreach (var squad in squads.ToArray())
            squad.Dispose();
    }

    private int CountWarriors()
    {
        var count = 0;
        foreach (var squad in squads)
            count += squad.warriorsCount.Value;
        return count;
    }

    private void UpdateStamina(UpdateToken token)
    {
        var elapsed = Time.Now - _previousUpdateTime;
        var isDue = elapsed >= staminaSettings.staminaCooldown;
        var next = Math.Min(stamina.Value + (isDue ? 1 : 0), staminaSettings.maxStamina);

        // While stamina is full the clock keeps restarting, so the first point spent takes a whole period to return.
        var restarts = isDue || next == staminaSettings.maxStamina;
        if (restarts)
            _previousUpdateTime = Time.Now;
        staminaProduceProgress.Value = restarts ? 0f : elapsed / staminaSettings.staminaCooldown;
        stamina.Value = next;
    }
}
