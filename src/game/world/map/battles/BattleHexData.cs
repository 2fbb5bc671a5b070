namespace Hexhold.WorldMap;

/// <summary>How the battle for one hex is played, and what it pays.</summary>
public sealed class BattleHexData : HexDataBase
{
    public MissionGoalType missionGoal;
    public WinCondition winCondition;
    public float missionMinutes;
    public int seed;
    public bool enableFogOfWar;
    public BattleBuildInfoContainer buildingOwners = new(canBeEmpty: true);
    public SquadWaveTable squadWaveSpawnPoints = new(canBeEmpty: true);
    public HeroPreset? enemyHero;
    public bool showFirstReward;

    /// <summary>The last is the bonus for an advertisement. Every generation of the battle rolls the amounts anew.</summary>
    public Item[] rewards = [];

    public override bool HasErrors(bool strictCheck) =>
        (strictCheck && IsBadRewards())
        || missionMinutes <= 0
        || buildingOwners.HasErrors()
        || squadWaveSpawnPoints.HasErrors()
        || IsBadWinCondition()
        || IsBadEnemyHero();

    public bool IsBadRewards() => rewards.Length == 0 || Item.IsNullOrEmpty(rewards[0]);

    /// <summary>A castle to hold must be the player's; a castle to seize must exist and must not be.</summary>
    public bool IsBadWinCondition() =>
        winCondition switch
        {
            WinCondition.None => true,
            WinCondition.HoldCastleForTime => !PlayerHasCastle,
            WinCondition.SeizeCastleForTime or WinCondition.SeizeCastleOrKillAll => PlayerHasCastle
                || buildingOwners.GetBuildCount(BuildType.Castle) == 0,
            _ => false,
        };

    public bool IsBadEnemyHero() => enemyHero is not null && enemyHero.HasErrors();

    private bool PlayerHasCastle => buildingOwners.GetBuildCount(BuildType.Castle, Player.Player1) > 0;
}
