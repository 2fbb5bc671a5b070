/*
 * Carries a battle's outcome from its end to the booking in BattleResultService and on to the end
 * screens. Who fought where and who won is fixed at construction, while scores, money and loot can
 * still be set.
 */
namespace Hexhold.Campaigns;

/// <summary>The outcome of a campaign battle.</summary>
public sealed class BattleResult(
    int campaignIndex,
    int missionIndex,
    bool isBattleWin,
    int crowns,
    int bestScores,
    int bestPosition,
    int scores,
    TimeSpan elapsedTime
)
{
    public int campaignIndex { get; } = campaignIndex;
    public int missionIndex { get; } = missionIndex;
    public bool isBattleWin { get; } = isBattleWin;
    /// <summary>
    /// A defeat earns no crowns, whatever number is passed in.
    /// </summary>
    public int crowns { get; } = isBattleWin ? crowns : 0;
    public TimeSpan elapsedTime { get; } = elapsedTime;
    public int bestScores { get; set; } = bestScores;
    public int scores { get; set; } = scores;
    public int bestPosition { get; set; } = bestPosition;
    public int money { get; set; }

    /// <summary>The loot; null until it is set.</summary>
    public List<Item>? missionItems { get; private set; }

    /// <summary>By how much the best score was beaten.</summary>
    public int scoresAdded => Math.Max(0, scores - bestScores);

    public void SetMissionItems(List<Item> items)
    {
        missionItems = items;
        // Adds to the money already there: 10 plus coin items of 50 and 20 give 80. A second call
        // would replace the loot but add its coins on top, so call it once per result.
        money += items.Where(item => item.baseID == ItemIds.Money).Sum(item => item.amount);
    }
}
