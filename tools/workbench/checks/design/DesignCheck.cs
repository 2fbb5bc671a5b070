namespace Hexhold.Workbench;

/// <summary>A check of the design data, which it loads and binds as the game does.</summary>
internal abstract class DesignCheck : IContentCheck
{
    protected static DataSettingsObject Data => DataManager.DataSettings;

    protected static IEnumerable<BuildBase> WorldBuildings =>
        Data.builds.Where(building => building.type >= BuildType.Town);

    public IEnumerable<string> Run()
    {
        DataManager.Init(DataSettingsObject.Load());
        return Breaches();
    }

    protected abstract IEnumerable<string> Breaches();

    /// <summary>The texts of the rules that do not hold, each after its subject.</summary>
    protected static IEnumerable<string> Demand(object subject, params (bool holds, string breach)[] rules) =>
        rules.Where(rule => !rule.holds).Select(rule => $"{subject}: {rule.breach}");

    protected static List<HexData> StartHexes(int layer) => Data.userDefault.GetDefaultHexesData(layer);

    /// <summary>For every cell that can be reached from the starting land, the fewest conquests that win it.</summary>
    protected static Dictionary<Vector2Int, int> ConquestsToReach()
    {
        var conquests = StartHexes(MapLayers.World)
            .Where(hex => hex.playerID == Owners.Human)
            .ToDictionary(hex => hex.position, _ => 0);
        var frontier = new Queue<Vector2Int>(conquests.Keys);
        while (frontier.TryDequeue(out var cell))
            foreach (var next in Lib.GetPositionsByRadius(cell, 1))
                if (
                    Data.worldTilemap.tilemap.GetValueOrDefault(next) is { isImpassable: false }
                    && conquests.TryAdd(next, conquests[cell] + 1)
                )
                    frontier.Enqueue(next);
        return conquests;
    }
}
