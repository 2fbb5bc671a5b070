namespace Hexhold.Bosses;

/// <summary>Walks to the first queued unit for as long as the summoner fights it too.</summary>
public sealed class MoveToSummonerTargetInQueue_var(string queueKey, string moveAgentKey, string summonerKey)
    : MoveToTargetInQueue_var(queueKey, moveAgentKey)
{
    private Summoner _summoner;

    protected override bool Aim()
    {
        _summoner = Summoner.From(variables, summonerKey);
        return base.Aim();
    }

    protected override NodeStatus Walk() => _summoner.TargetLiveID == TargetLiveID ? base.Walk() : NodeStatus.Failed;
}
