/*
 * Holds the figures of one rating fight, with a PlayerData for each side, and turns itself into
 * JSON through FieldJson.
 */
namespace Hexhold.Backend;

/// <summary>How a rating fight went for both sides.</summary>
public sealed class RatingFightStats
{
    /// <summary>
    /// Starts at Unknown (-1), since the enum's default value, 0, would read as Start.
    /// </summary>
    [NotSaved]
    public BattleStateIds battleStateId = BattleStateIds.Unknown;

    [NotSaved]
    public int campaignNumber;

    [NotSaved]
    public int missionNumber;

    [NotSaved]
    public int battleTime;
    public PlayerData player = new();
    public PlayerData enemy = new();

    public string ToJsonString() => FieldJson.Write(this);

    public sealed class PlayerData
    {
        public int startScore;
        public int earnedScore;
        public int buildingsLevel;
        public int heroPower;
        public HexBattleStats.AbilityCount usedAbility = new();
    }
}
