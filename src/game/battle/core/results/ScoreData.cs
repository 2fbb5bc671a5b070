namespace Hexhold.BattleCore;

/// <summary>A battle's score against the best so far.</summary>
public readonly record struct ScoreData(int currentScore, int bestScore, int changesScore)
{
    public ScoreData(MissionModelObject mission)
        : this(mission.battleResult?.scores ?? 0, mission.battleResult?.bestScores ?? 0) { }

    private ScoreData(int current, int best)
        : this(current, best, current - best) { }
}
