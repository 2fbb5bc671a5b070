namespace Hexhold.Units;

/// <summary>The pictures of battle buildings: one for each grade and side.</summary>
public static class BuildingViews
{
    private const int LevelsPerGrade = 5;
    private const int Grades = 3;

    /// <summary>A level's view in the human's colours; null for a type that never stands on a battlefield.</summary>
    public static Template<SceneObject>? For(BuildType type, int level) =>
        BuildingTemplates.All.ContainsKey(type) ? new(() => Build(type, level)) : null;

    /// <summary>The level's picture for each of the other sides.</summary>
    public static BuildLevel.RoofColor[] Roofs(BuildType type, int level) =>
        Array.ConvertAll(
            [Player.Player2, Player.Player3, Player.Player4, Player.Neutral],
            player => new BuildLevel.RoofColor
            {
                player = player,
                playerColorSprite = Sprites.Get(PictureName(type, level, player)),
            }
        );

    private static string PictureName(BuildType type, int level, Player player)
    {
        var grade = Math.Clamp((level - 1) / LevelsPerGrade + 1, 1, Grades);
        var side = player switch
        {
            Player.Player1 => "blue",
            Player.Neutral => "grey",
            _ => "red",
        };
        return $"battle/{type.ToString().ToLowerInvariant()}_{grade}_{side}";
    }

    // The side's picture is swapped on the first child's first child.
    private static SceneObject Build(BuildType type, int level)
    {
        var root = new SceneObject("View");
        root.AddChild("Body")
            .AddPicture("Roof", PictureName(type, level, Player.Player1), SortingLayer.Default)
            .Object.Add<SpriteSortingOrder>();
        return root;
    }
}
