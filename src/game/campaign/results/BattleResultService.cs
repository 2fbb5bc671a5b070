namespace Hexhold.Campaigns;

/// <summary>Books the result of one campaign battle, once.</summary>
public sealed class BattleResultService(UserDataService userData, BattleMissionModel battleMissionModel)
{
    private BattleResult? _battleResult;

    /// <summary>The result that was booked last, which the campaign map celebrates.</summary>
    public static BattleResult? lastBattleResult { get; private set; }

    public BattleMissionModel battleMissionModel { get; } = battleMissionModel;
    public bool isCompleted => _battleResult is not null;

    public BattleResult battleResult =>
        _battleResult ?? throw new InvalidOperationException("Attempt to get battle result before it's end");

    public void SetMissionResult(BattleResult battleResult)
    {
        if (isCompleted)
            throw new InvalidOperationException("Attempt to set mission result again");
        lastBattleResult = _battleResult = battleResult;

        // This is only a tally: the coins themselves reach the player as loot.
        userData.Model.Gold.Value += battleResult.money;
        GameManager.User.AddWinRate(battleResult.isBattleWin);
        if (!battleResult.isBattleWin)
            battleResult.scores = 0;
        SendStatistics(battleResult);
    }

    public void SendStatistics(BattleResult battleResult)
    {
        if (_battleResult.IsVictory())
            CoreManager.Instance.ServerManager.LeaderboardsManager?.SendStatisticData(
                battleResult.campaignIndex,
                battleResult.missionIndex
            );
    }
}
