namespace Hexhold.Rating;

/// <summary>One map of rating fights, and the armies' start on it.</summary>
public sealed class RatingFightObject
{
    /// <summary>The player's score, set when a fight starts: it chooses the league that the computer plays at.</summary>
    public int rating;
    public List<BuildLevelPair> buildLevelsAI = [];
    public List<BuildLevelPair> buildLevelsNeutral = [];

    internal int _minBuildingsForPlayer;
    internal int _maxBuildingsForPlayer;

    public MissionModelObject missionModel { get; init; } = null!;
    public int startFood { get; init; } = 45;

    /// <summary>The computer's buildings whose level follows the league.</summary>
    public List<BuildType> changeLevelForBuildings { get; init; } = [];

    /// <summary>Gives every field without a lair a scene in which nothing is decided yet.</summary>
    public static void RegisterScenes()
    {
        foreach (var field in BattleField.All)
            if (field.Boss is null)
                BattleScenes.Register(SceneNameOf(field.Name), new AuthoredBattle { field = field.Name });
    }

    public static string SceneNameOf(string field) => "Rating_" + field;

    /// <summary>The buildings to deal to each side; the upper bound is never drawn.</summary>
    public int GetRandomBuildingsCount() => Rng.Range(_minBuildingsForPlayer, _maxBuildingsForPlayer);

    public bool CanChangeLevelForBuilding(BuildType t) => changeLevelForBuildings.Contains(t);

    public readonly record struct BuildLevelPair(BuildType type, int level);
}
