/*
 * Looks up a cell's tile and battle record and, when both are usable, turns them into a generated
 * battle. GenerateBattleData relies on TryGetHexData for validation and returns null when that
 * fails.
 */
using System.Diagnostics.CodeAnalysis;

namespace Hexhold.WorldMap;

/// <summary>The designed battle of every cell of the world.</summary>
public sealed class BattleTilemapAgent
{
    public Dictionary<Vector2Int, BattleTile> tilemap = [];
    public BattleLayerData layerData = new();

    public bool IsBattleTile(Vector2Int position) => tilemap.ContainsKey(position);

    public bool TryGetHexData(
        Vector2Int position,
        [NotNullWhen(true)] out BattleTile? tile,
        [NotNullWhen(true)] out BattleHexData? hexData
    )
    {
        tile = tilemap.GetValueOrDefault(position);
        hexData = layerData.GetHexData(position);
        // A cell without a tile simply has no battle, so nothing is logged; a tile whose record is
        // missing or faulty is a design error and is.
        if (tile is null)
            return false;
        if (hexData is null || hexData.HasErrors(layerData.IsStrictDataChecking()))
        {
            GameDesignError.Log($"Invalid BattleHexData at ({position.X}, {position.Y})");
            return false;
        }
        // Bad rewards alone are logged but do not prevent the battle.
        if (hexData.IsBadRewards())
            GameDesignError.Log($"BattleHexData at ({position.X}, {position.Y}) has minor errors. Check rewards.");
        return true;
    }

    public BattleGeneratorData? GenerateBattleData(BattleGeneratorInput inputData)
    {
        var position = inputData.hexPosition;
        if (!TryGetHexData(position, out var tile, out var hexData))
            return null;
        // The generator also receives the cell's distance in hex steps from the map centre.
        var distance = TilemapUtility.GetHexRingRadius(new Vector3Int(position.X, position.Y, 0), layerData.mapCenter);
        var battle = new BattleGeneratorData();
        battle.Generate(inputData, layerData.generatorConst, hexData, tile, distance, forInspector: false);
        return battle;
    }
}
