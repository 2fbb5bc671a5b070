namespace Hexhold.Campaigns;

/// <summary>The end of a mission.</summary>
public static class CampaignEvents
{
    public static readonly GameEvent<BattleMissionModel, List<Item>> BattleEndShowInfo = new(
        EventName.BattleEndShowInfo
    );

    /// <summary>The mission and its best score so far.</summary>
    public static readonly GameEvent<BattleMissionModel, int> BattleEndShowRating = new(EventName.BattleEndShowRating);
    public static readonly GameEvent<Action<Item>> GetBonusItem = new(EventName.GetBonusItem);
}
