namespace Hexhold.WorldMap;

/// <summary>Where the town's buildings stand. The painter of the town's ground reads this too, to lead roads to them.</summary>
public static class TownPlots
{
    /// <summary>The size of the painted ground, which is centred on the origin.</summary>
    public static readonly Vector2 GroundSize = new(72, 42);

    /// <summary>The centre of each building's footprint.</summary>
    public static readonly IReadOnlyDictionary<BuildType, Vector2> Positions = new Dictionary<BuildType, Vector2>
    {
        [BuildType.Castle] = new(0, 5),
        [BuildType.DragonStone] = new(-21.5f, 6.5f),
        [BuildType.Tower] = new(-12.6f, 8.4f),
        [BuildType.Arsenal] = new(12.5f, 7),
        [BuildType.Ballista] = new(22, 5.5f),
        [BuildType.Archery] = new(-21, -2.5f),
        [BuildType.Barracks] = new(-10.5f, -1),
        [BuildType.Forge] = new(10.5f, -1.2f),
        [BuildType.Trebushet] = new(21.5f, -3.5f),
        [BuildType.Stable] = new(-16, -10),
        [BuildType.Tavern] = new(-6, -9.8f),
        [BuildType.Market] = new(6, -10),
        [BuildType.House] = new(17.2f, -8.5f),
    };
}
