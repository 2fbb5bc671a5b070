namespace Hexhold.WorldMap;

/// <summary>One layer of the world scene, the world map or the town: it makes, ticks and saves its hexes.</summary>
public sealed partial class MapHex : MapHexBasis
{
    private const int HexesPerFrame = 100;

    internal Template<Hex> _hexTemplate = null!;
    internal SceneObject _rootHexs = null!;
    internal FogManager? _fogManager;

    /// <summary>Where the next ticking pass starts.</summary>
    public int indexCheckedHex;

    /// <summary>The ground on which squads walk.</summary>
    public HexNavigation Navigation { get; } = new();

    /// <summary>Builds the layer from its saved hexes; the defaults fill every cell that was never saved.</summary>
    public void Init()
    {
        ForgetHexes();
        Lib.RemoveObjects(_rootHexs, false);
        _fogManager?.Init(mapIndex);

        foreach (var saved in DataManager.HexMapStorage.LoadAllHexData(mapIndex))
            CreateHex(saved, mapIndex);
        foreach (var fresh in DataManager.DataSettings.userDefault.GetDefaultHexesData(mapIndex))
            if (GetHex(fresh.position) is null)
                CreateHex(fresh, mapIndex);

        foreach (var hex in hexs)
        {
            FogRebuild(hex);
            hex.Draw();
            hex.UpdateStore();
        }
        RebuildNavMesh();
        SubscribeCommands();
    }

    /// <summary>Ticks the next hundred hexes, so that a large map is spread over several frames.</summary>
    public void UpdateMap(double timeGame)
    {
        var end = indexCheckedHex + HexesPerFrame;
        for (var i = indexCheckedHex; i < end && i < hexs.Count; i++)
            hexs[i].UpdateTime(timeGame);
        indexCheckedHex = end > hexs.Count ? 0 : end;
    }

    public void UpdateAllHex(double timeGame)
    {
        foreach (var hex in hexs)
            hex.UpdateTime(timeGame);
    }

    public void RebuildNavMesh() =>
        Navigation.Rebuild(hexs.Where(hex => !hex.data.isImpassable).Select(hex => hex.position));

    /// <summary>Binds a record to the hex at its cell, which is made if need be.</summary>
    public Hex CreateHex(HexData hexData, int indexMap)
    {
        if (GetHex(hexData.position) is not { } hex)
        {
            hex = _hexTemplate.Instantiate(_rootHexs);
            hex.Object.LocalPosition = GetPosition(hexData.position);
            AddHex(hexData.position, hex);
        }
        hex.indexMap = indexMap;
        hex.SetData(hexData);
        return hex;
    }

    public Hex CreateHex(Vector2Int cell, int playerID) => CreateHex(CreateHexData(mapIndex, cell, playerID), mapIndex);

    public static HexData CreateHexData(int indexMap, Vector2Int cell, int playerID) =>
        MapHexData.CreateHexDataFromSetting(cell, playerID);

    public void StartProduce() => hexs.ForEach(hex => hex.StartProduce());

    public void SaveAllHexesToStorage()
    {
        DataManager.HexMapStorage.SaveAllHexes(hexs, mapIndex);
        TimeMachine.SaveCurrentTime();
    }

    public void FogRebuild(Hex hex) => _fogManager?.FogRebuild(hex);

    /// <summary>The player's hexes at exactly a distance from a cell.</summary>
    public List<Hex> GetHexsByRadius(Vector2Int cell, int radius) => [.. Ring(cell, radius, Owners.Human)];

    public int GetLiberatedHexsCount() => CountHexes(Owners.Human);

    public int CountHexes(int playerID)
    {
        var count = 0;
        foreach (var hex in hexs)
            if (hex.data.playerID == playerID)
                count++;
        return count;
    }

    /// <summary>The player's hexes around a cell, spreading on from every Village or Castle among them.</summary>
    public List<Hex> GetGroupHexs(Vector2Int cell, List<Hex>? list = null)
    {
        list ??= [];
        foreach (var hex in WorldStatic.CurrentMapHex?.GetHexsByRadius(cell, 1) ?? [])
        {
            if (list.Contains(hex))
                continue;
            list.Add(hex);
            if (hex.buildType is BuildType.Village or BuildType.Castle)
                GetGroupHexs(hex.position, list);
        }
        return list;
    }

    private IEnumerable<Hex> Ring(Vector2Int cell, int radius, int playerID) =>
        Lib.GetPositionsByRadius(cell, radius).Select(position => GetHex(position, playerID)).OfType<Hex>();
}
