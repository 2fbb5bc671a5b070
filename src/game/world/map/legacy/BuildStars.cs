/*
 * OnCreate puts one star on each point that Build laid out, and SetData afterwards only switches
 * their sprites, so data given before the stars exist changes nothing.
 */
namespace Hexhold.WorldMap;

/// <summary>A row of five level stars, whose metal changes every five levels.</summary>
public sealed class BuildStars : Component
{
    public static readonly Template<BuildStars> Template = new(Build);

    public const int MAX_LEVEL = 15;
    private const int StarsPerTier = 5;
    private const float Spacing = 1.1f;

    public List<SceneObject> points = [];
    private readonly List<BuildStarsItem> _stars = new(StarsPerTier);

    public void SetData(BuildData data)
    {
        // Level 7 gives (7 - 1) / 5 = tier 1, and 7 > 5 + i lights the first two stars. Level 0
        // gives tier 0 with no star lit; beyond 15 the row stays full in tier 2.
        var tier = (Math.Min(data.level, MAX_LEVEL) - 1) / StarsPerTier;
        for (var i = 0; i < _stars.Count; i++)
            _stars[i].SetData(tier, data.level > tier * StarsPerTier + i);
    }

    protected override void OnCreate()
    {
        foreach (var point in points)
            _stars.Add(BuildStarsItem.Template.Instantiate(point));
    }

    private static BuildStars Build()
    {
        var root = new SceneObject("Stars");
        var stars = root.Add<BuildStars>();
        for (var i = 0; i < StarsPerTier; i++)
            stars.points.Add(root.AddChild($"Point{i}").At((i - StarsPerTier / 2) * Spacing, 0));
        return stars;
    }
}
