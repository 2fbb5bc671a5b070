namespace Hexhold.Campaigns;

/// <summary>Questions about a result that there may not be.</summary>
public static class BattleResultExtensions
{
    public static bool IsVictory(this BattleResult? battleResult) => battleResult is { isBattleWin: true };

    public static bool IsVictoryForMission(this BattleResult? battleResult, int missionIndex) =>
        battleResult is { isBattleWin: true } && battleResult.missionIndex == missionIndex;
}
