namespace Hexhold.BattleCore;

/// <summary>What the end screen of a campaign battle shows.</summary>
public sealed class BattleEndInfoModel
{
    public MissionModelObject? mission;
    public int activeCrowns;
    public bool isActiveExpPanel;
    public LevelData levelData;
    public bool isActiveScorePanel;
    public ScoreData scoreData;
}
