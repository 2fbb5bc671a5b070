namespace Hexhold.BattleCore;

/// <summary>
/// The way into a campaign's battles. The game has no campaign missions, so a request is reported and dropped.
/// </summary>
public static class CampaignBattleRunner
{
    public static void Run(
        Sprite? infoSprite,
        int campaignIndex,
        int missionIndex,
        int missionVisibleId,
        string? cutSceneName,
        string? customSceneName
    ) => GameDesignError.Log($"Campaign {campaignIndex + 1} has no mission {missionIndex + 1}");
}
