namespace Hexhold.Shopping;

/// <summary>The design of the daily tasks.</summary>
public sealed class DailyTaskSettings
{
    public const string NAME = nameof(DailyTaskSettings);

    public PoolObject? pool;

    /// <summary>What the daily chest holds.</summary>
    public Item chestReward = new();

    /// <exception cref="GameDesignException">Names the first fault.</exception>
    public void CheckConfig()
    {
        (pool is null).GameDesignException($"Missing Pool in {this}");
        pool.CheckConfig();
    }

    public override string ToString() => $"{NAME}(asset={NAME})";
}
