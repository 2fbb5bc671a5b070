namespace Hexhold.WorldMap;

/// <summary>A row of five level stars, whose metal changes every five levels.</summary>
public sealed class BuildStars : Component
{
    public const int MAX_LEVEL = 15;
    private const int StarsPerTier = 5;

    public List<SceneObject> points = [];
    internal Template<BuildStarsItem> _starTemplate = null!;
    private readonly List<BuildStarsItem> _stars = new(StarsPerTier);

    public void SetData(BuildData data)
    {
        var tier = (Math.Min(data.level, MAX_LEVEL) - 1) / StarsPerTier;
        for (var i = 0; i < _stars.Count; i++)
            _stars[i].SetData(tier, data.level > tier * StarsPerTier + i);
    }

    protected override void OnCreate()
    {
        foreach (var point in points)
            _stars.Add(_starTemplate.Instantiate(point));
    }
}
