namespace Hexhold.Campaigns;

/// <summary>What the running battle is fought with. The food figures serve the armies that set none of their own.</summary>
public sealed class Levelparameters
{
    public float foodIncreaseSeconds = 1f;
    public int foodIncreaseAmount;
    public int maxPoints;
    public int initPoints;

    /// <summary>The points needed for each crown, ascending.</summary>
    public List<int> crownsPoints = [0, 0, 0];

    public Sprite? sprite;
    public BattleMissionModel battleMissionModel = null!;

    public bool isMissionEmpty => battleMissionModel.mission is not { battleResult: not null, missionBase: not null };
}
