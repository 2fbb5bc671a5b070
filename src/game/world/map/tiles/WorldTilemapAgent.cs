/*
 * Joins a cell's terrain tile to its designed record; TryGetHexData succeeds only when both exist
 * and the record reports no errors. A missing half yields false without a log entry, and the out
 * values may then still be set.
 */
using System.Diagnostics.CodeAnalysis;

namespace Hexhold.WorldMap;

/// <summary>The designed terrain of the whole world, discovered or not.</summary>
public sealed class WorldTilemapAgent
{
    public Dictionary<Vector2Int, WorldTile> tilemap = [];
    public WorldLayerData layerData = new();

    public bool TryGetHexData(
        Vector2Int position,
        [NotNullWhen(true)] out WorldTile? tile,
        [NotNullWhen(true)] out WorldHexData? hexData
    )
    {
        tile = tilemap.GetValueOrDefault(position);
        hexData = layerData.GetHexData(position);
        if (tile is null || hexData is null)
            return false;
        if (!hexData.HasErrors(strictCheck: true))
            return true;
        GameDesignError.Log($"WorldHexData at ({position.X}, {position.Y}) has errors");
        return false;
    }
}
