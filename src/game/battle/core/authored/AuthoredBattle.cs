namespace Hexhold.BattleCore;

/// <summary>
/// A battle laid out by hand on the ground of an existing field: a mission, a rating fight or a lesson. It binds as a
/// member of any data file. <see cref="BattleScenes"/> puts all of it but the armies into a scene, so any runner can
/// play it; <see cref="BuildConfig"/> gives the armies.
/// </summary>
public sealed class AuthoredBattle
{
    /// <summary>The field whose ground, obstacles and lairs it takes.</summary>
    public string field = "";

    public WinCondition goal = WinCondition.KillAll;

    /// <summary>The clock of a timed goal, or how long a castle must be held.</summary>
    public float minutes;

    public bool fog;
    public int initPoints;

    /// <summary>The points needed for each crown, ascending.</summary>
    public List<int> crowns = [0, 0, 0];

    public AuthoredSide player = new();
    public AuthoredSide enemy = new();
    public AuthoredSide neutral = new();
    public AuthoredComputer computer = new();

    /// <summary>Each takes the place of whatever the field has on its plot.</summary>
    public List<AuthoredBuilding> buildings = [];

    /// <summary>Leaves the other plots bare. Otherwise they keep the field's buildings and neutral ruins.</summary>
    public bool onlyListed;

    public List<AuthoredWave> waves = [];

    public BattleField Field => BattleField.Named(this.field);

    public MissionGoalType GoalType =>
        goal switch
        {
            WinCondition.KillAllInTime or WinCondition.SurviveForTime => MissionGoalType.WinByTimer,
            WinCondition.HoldCastleForTime => MissionGoalType.WinByPoints,
            WinCondition.SeizeCastleForTime or WinCondition.SeizeCastleOrKillAll => MissionGoalType.WinByTaking,
            _ => MissionGoalType.Default,
        };

    /// <summary>Every building that stands at the start: the listed ones, then those left of the field's.</summary>
    public List<AuthoredBuilding> AllBuildings()
    {
        var taken = buildings.Select(building => BattleField.CoordsOf(building.at)).ToHashSet();
        var left = AuthoredBuilding.AllOf(Field).Where(building => !taken.Contains(BattleField.CoordsOf(building.at)));
        return onlyListed ? [.. buildings] : [.. buildings, .. left];
    }

    public AuthoredSide SideOf(Player owner) =>
        owner switch
        {
            Player.Player1 => player,
            Player.Neutral => neutral,
            _ => enemy,
        };

    /// <summary>An army has one level for each type: that of its buildings on the field, else its side's.</summary>
    public int LevelOf(Player owner, BuildType type) =>
        buildings.Find(building => building.owner == owner && building.type == type && building.level != null)?.level
        ?? SideOf(owner).levels.GetValueOrDefault(type, SideOf(owner).level);

    /// <summary>The armies at the record's levels. Needs no world. A side without a preset has no hero.</summary>
    public BattleConfig BuildConfig(HeroPreset? playerHero = null, HeroPreset? enemyHero = null) =>
        AuthoredBattleConfigBuilder.BuildConfig(this, playerHero, enemyHero);

    /// <summary>The least mission that loads this battle, for a runner that has no mission of its own.</summary>
    public MissionModelObject CreateMission(string sceneName) =>
        new()
        {
            missionBase = new MissionBaseObject { goalType = GoalType, sceneName = sceneName },
            EnableFogOfWar = fog,
        };
}
