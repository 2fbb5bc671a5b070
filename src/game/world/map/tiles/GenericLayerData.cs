/*
 * Keeps one record per cell in a dictionary, where setting a cell again replaces its record.
 * IsBadData counts a cell without a record as bad and otherwise asks the record, as strictly as
 * IsStrictDataChecking demands.
 */
namespace Hexhold.WorldMap;

/// <summary>The records of a tile map, one per cell.</summary>
public abstract class GenericLayerData<THexData>(MapType mapType) : TilemapLayerData(mapType)
    where THexData : HexDataBase
{
    public const int DEFAULT_CAPACITY = 1024;

    private readonly Dictionary<Vector2Int, THexData> _hexes = new(DEFAULT_CAPACITY);

    public THexData? GetHexData(Vector2Int position) => _hexes.GetValueOrDefault(position);

    public void SetHexData(Vector2Int position, THexData record) => _hexes[position] = record;

    public override bool IsBadData(Vector2Int position) =>
        GetHexData(position)?.HasErrors(IsStrictDataChecking()) ?? true;
}
