namespace Hexhold.WorldMap;

/// <summary>Questions about the loaded world, for everyone who holds no reference to it.</summary>
public abstract partial class WorldStatic : Component
{
    private static int _liberatedHexsCount;

    /// <summary>The world, while its scene is loaded.</summary>
    public static World? instance
    {
        get => field.OrNull();
        protected set;
    }

    /// <summary>The layer that is shown, which the look-ups by position search.</summary>
    public static MapHex? CurrentMapHex
    {
        get => field.OrNull();
        protected set;
    }

    /// <summary>The player's hexes on the world map; without a world, the last count.</summary>
    public static int LiberatedHexsCount =>
        _liberatedHexsCount = GetHexMap(MapLayers.World)?.GetLiberatedHexsCount() ?? _liberatedHexsCount;

    public static MapHex? GetHexMap(int indexMap)
    {
        if (instance is not { } world)
            return null;
        if (indexMap >= 0 && indexMap < world._hexMaps.Count)
            return world._hexMaps[indexMap];
        Log.Error($"{nameof(GetHexMap)} failed: indexMap={indexMap} is out of range");
        return null;
    }

    public static int GetCountMaps() => instance?._hexMaps.Count ?? 0;

    /// <summary>The live hex list of a layer; empty without a world.</summary>
    public static List<Hex> GetHexes(int indexMap) => GetHexMap(indexMap)?.hexs ?? [];

    public static Vector2Int GetPosition(Vector3 point) => MapHexBasis.GetPosition(point);

    public static Vector3 GetPosition(Vector2Int position) => MapHexBasis.GetPosition(position);

    public static Hex? GetHexByPosition(Vector2Int position) => CurrentMapHex?.GetHex(position);

    public static Hex? GetHexByPosition(int column, int row) => GetHexByPosition(new Vector2Int(column, row));

    public static Hex? GetHexByPosition(Vector3 point) => GetHexByPosition(GetPosition(point));

    public static Dictionary<Vector2Int, Hex> GetHexNeighbors(Vector2Int position) =>
        HexTools
            .NeighborPositions.Values.Select(offset => GetHexByPosition(position + offset))
            .OfType<Hex>()
            .ToDictionary(hex => hex.position);

    public static Hex? GetRootHex() => GetHexByPosition(MapLayers.Home);

    /// <summary>A random passable neighbour of the Town, where a hired hero steps onto the map.</summary>
    public static Hex? PickHexBesideTown()
    {
        var places = GetHexNeighbors(MapLayers.Home).Values.Where(hex => !hex.data.isImpassable).ToList();
        return places.Count == 0 ? null : places[Rng.Range(0, places.Count)];
    }

    public static BuildMap? GetTownBuild(BuildType buildType) => GetTownHex(buildType)?.buildMap;

    /// <summary>The town building that trains a kind of warrior, or keeps an ability.</summary>
    public static BuildMap? GetTownBuild(WarriorType warriorType) =>
        DataManager.TryGetHomeBuildForWarrior(warriorType, out var home) ? GetTownBuild(home) : null;

    public static int GetLevelByWarriorType(WarriorType warriorType) =>
        Math.Max(1, GetTownBuild(warriorType)?.level ?? 1);

    public static Hex? GetTownHex(BuildType buildType)
    {
        foreach (var hex in GetHexes(MapLayers.Town))
            if (hex.buildType == buildType)
                return hex;
        return null;
    }

    public static List<Hex> GetTownHexs(BuildType buildType) =>
        GetHexes(MapLayers.Town).FindAll(hex => hex.buildType == buildType);

    /// <summary>The anvils; an inactive one, at level 0, is a place that can still be bought.</summary>
    public static List<Hex> GetTownForges(bool active) =>
        GetTownHexs(BuildType.Forge).FindAll(hex => !active || hex.buildMap is { level: not 0 });

    /// <summary>A layer's buildings of one type, or all of them for None.</summary>
    public static List<BuildMap> GetBuilds(int indexMap, BuildType buildType) =>
        [
            .. GetHexes(indexMap)
                .Where(hex => buildType == BuildType.None || hex.buildType == buildType)
                .Select(hex => hex.buildMap)
                .OfType<BuildMap>(),
        ];

    public static List<BuildMap> GetHexMapBuilds(BuildType buildType) => GetBuilds(MapLayers.World, buildType);

    public static List<BuildMap> GetTownBuilds(BuildType buildType) => GetBuilds(MapLayers.Town, buildType);

    /// <summary>The builders in use: one for each work. The town counts too, though it never waits for a free one.</summary>
    public static int GetBuildingPoints()
    {
        var busy = 0;
        for (var layer = 0; layer < GetCountMaps(); layer++)
            foreach (var hex in GetHexes(layer))
                if (hex.buildMap is { buildData.IsUnfinished: true })
                    busy++;
        return busy;
    }
}
