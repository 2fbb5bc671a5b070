/*
 * Aim notes the summoner's current target and one random offset, and Walk then steers by both.
 * Walk re-sends the hero's latest position plus that offset on each call, so the creature follows
 * a moving hero.
 */
namespace Hexhold.Bosses;

/// <summary>Tags along near the summoner until it turns to another target or the creature is at its side.</summary>
public sealed class MoveToSummoner_var(string summonerKey, string moveAgentKey) : MoveNode(moveAgentKey)
{
    private const float AtItsSide = 1;
    private const float MaxOffset = 2;

    private Summoner _summoner;
    private uint _targetLiveID;
    private Vector2 _offset;

    protected override bool Aim()
    {
        _summoner = Summoner.From(variables, summonerKey);
        if (!_summoner.IsPresent)
            return false;
        // The offset is drawn once per run, so the goal doesn't jitter between updates; it is at
        // most 2 long.
        _offset = Rng.InsideUnitCircle * Rng.Range(AtItsSide, MaxOffset);
        _targetLiveID = _summoner.TargetLiveID;
        return true;
    }

    protected override NodeStatus Walk()
    {
        var hero = _summoner.Hero!.logicalPosition.XY;
        // Nearness is measured to the hero itself, not to the offset point.
        if (_summoner.TargetLiveID == _targetLiveID && Vector2.Distance(MoveAgent.Position(), hero) >= AtItsSide)
        {
            MoveAgent.MoveTo(hero + _offset);
            return NodeStatus.Running;
        }
        MoveAgent.Stop();
        return NodeStatus.Finished;
    }
}
