/*
 * Holds the progress in one mission, which CampaignModel adds up into the campaign's totals.
 */
namespace Hexhold.Campaigns;

/// <summary>What the player has achieved in one mission.</summary>
public sealed class MissionModel(
    bool isVictory,
    bool isPurchased,
    bool isWasStarted,
    int crowns,
    int scores,
    int bestPosition
)
{
    public const int MaxCrowns = 3;

    public MissionModel()
        : this(false, false, false, 0, 0, 0) { }

    public ObservableValue<SafeBool> IsVictory { get; } = new(isVictory);
    /// <summary>
    /// A plain property, like IsWasStarted: setting it notifies nobody, unlike the observable
    /// values around it.
    /// </summary>
    public SafeBool IsPurchased { get; set; } = isPurchased;
    public SafeBool IsWasStarted { get; set; } = isWasStarted;
    /// <summary>
    /// Its upper bound counts too: CrownsAllMax adds up Max, so five missions make 15.
    /// </summary>
    public ReactiveLimitedSafeInt32 Crowns { get; } = new(crowns, 0, MaxCrowns);
    public ObservableValue<SafeInt32> Scores { get; } = new(scores);
    public ObservableValue<SafeInt32> BestPosition { get; } = new(bestPosition);
}
