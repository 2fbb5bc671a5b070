namespace Hexhold.WorldMap;

/// <summary>One layer of the landscape, cut into chunks so that the camera can skip those it does not see.</summary>
/// <param name="chunkRows">1 for things that must sort among buildings and squads, row by row.</param>
internal sealed class LandscapeLayer(SceneObject root, SortingLayer sortingLayer, int sortingOrder, int chunkRows = 4)
{
    private const int ChunkColumns = 4;

    /// <summary>A chunk sorts by the back of its nearest row, so that whatever stands on a hex is in front of its scenery.</summary>
    private const float SortingSetback = 3.5f;

    private readonly Dictionary<Vector2Int, QuadRenderer> _chunks = [];

    public SceneObject Root => root;

    public void Clear()
    {
        foreach (var chunk in _chunks.Values)
            chunk.Clear();
    }

    /// <summary>Lays a sprite flat on the ground, at an offset from a cell's centre.</summary>
    public void Lay(Vector2Int cell, Sprite sprite, Vector3 offset = default)
    {
        var (chunk, centre) = ChunkOf(cell);
        chunk.AddGround(sprite, centre + offset);
    }

    /// <summary>Lays a sprite that shows a hex and nothing in its corners.</summary>
    public void LayHex(Vector2Int cell, Sprite sprite)
    {
        const float taper = 0.24f;
        var (chunk, centre) = ChunkOf(cell);
        chunk.AddGroundHexagon(sprite, centre, taper);
    }

    /// <summary>Stretches a sprite along a line on the ground, between two offsets from a cell's centre.</summary>
    public void LayLine(Vector2Int cell, Sprite sprite, Vector3 from, Vector3 to, Color color)
    {
        var (chunk, centre) = ChunkOf(cell);
        var across = ((to - from).XZ.Normalized.Rotated(90) * sprite.WorldSize.Y / 2).ToXZ();
        chunk.AddQuad(
            sprite,
            centre + from - across,
            centre + from + across,
            centre + to + across,
            centre + to - across,
            color
        );
    }

    /// <summary>Stands a sprite on a cell, facing the camera.</summary>
    public void Stand(Vector2Int cell, Sprite sprite, Color color, Vector3 offset = default, float scale = 1)
    {
        var (chunk, centre) = ChunkOf(cell);
        chunk.AddSprite(sprite, centre + offset, scale, color);
    }

    private (QuadRenderer Chunk, Vector3 CellCentre) ChunkOf(Vector2Int cell)
    {
        var key = new Vector2Int(
            Maths.FloorToInt((float)cell.X / ChunkColumns),
            Maths.FloorToInt((float)cell.Y / chunkRows)
        );
        if (!_chunks.TryGetValue(key, out var chunk))
        {
            var holder = root.AddChild($"Chunk {key.X}_{key.Y}");
            holder.LocalPosition = new Vector3(0, 0, key.Y * chunkRows * MapHexBasis.RowHeight + SortingSetback);
            _chunks[key] = chunk = holder.Add(
                new QuadRenderer
                {
                    SortingLayer = sortingLayer,
                    SortingOrder = sortingOrder,
                    IsBackdrop = sortingLayer == SortingLayer.Ground,
                }
            );
        }
        return (chunk, LandscapeSurvey.CentreOf(cell) - chunk.Object.LocalPosition);
    }
}
