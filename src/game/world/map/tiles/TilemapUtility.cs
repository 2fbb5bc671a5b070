/*
 * Converts between offset cells (column, row) and cube coordinates, in which neighbours, rings and
 * distances become plain additions and comparisons. The hex methods convert their input, work on
 * cubes and, for rings, convert the result back. Both ring queries fill the same static list, so a
 * caller that needs two rings at once must copy the first.
 */
namespace Hexhold.WorldMap;

/// <summary>Distances and rings in cube coordinates, whose three components add up to 0.</summary>
public static class TilemapUtility
{
    private const int RingStartDirection = 4;

    private static readonly Vector3Int[] _cubeDirections =
    [
        new(1, -1, 0),
        new(1, 0, -1),
        new(0, 1, -1),
        new(-1, 1, 0),
        new(-1, 0, 1),
        new(0, -1, 1),
    ];
    private static readonly List<Vector3Int> _tempPositions = new(256);

    public static Vector3Int HexToCube(Vector3Int position)
    {
        // Each pair of rows shifts the column by one: cell (3, 5) gives x = 3 - 2 = 1 and the cube
        // (1, -6, 5), which CubeToHex turns back into (3, 5). The shift rounds down for negative
        // rows too, where a division by 2 would round towards zero.
        var x = position.X - (position.Y >> 1);
        return new Vector3Int(x, -x - position.Y, position.Y);
    }

    public static Vector3Int CubeToHex(Vector3Int position) => new(position.X + (position.Z >> 1), position.Z, 0);

    public static Vector3Int GetCubeDirection(int direction) => _cubeDirections[direction];

    public static Vector3Int GetCubeNeighbor(Vector3Int cube, int direction) => Walk(cube, direction, 1);

    /// <summary>The cubes at a distance, in a shared list that the next ring query overwrites.</summary>
    public static List<Vector3Int> GetCubeRingPositions(Vector3Int centerCube, int radius)
    {
        _tempPositions.Clear();
        var cube = Walk(centerCube, RingStartDirection, radius);
        // The loops below add nothing for radius 0, whose ring is the centre alone.
        if (radius < 1)
            _tempPositions.Add(cube);
        // Starting from the corner in direction 4, radius steps along each of the six directions
        // close the ring, so radius 2 yields 12 cubes.
        for (var direction = 0; direction < _cubeDirections.Length; direction++)
        {
            for (var step = 0; step < radius; step++)
            {
                _tempPositions.Add(cube);
                cube = GetCubeNeighbor(cube, direction);
            }
        }
        return _tempPositions;
    }

    /// <summary>The cells at a distance, in a shared list that the next ring query overwrites.</summary>
    public static List<Vector3Int> GetHexRingPositions(Vector3Int centerHex, int radius)
    {
        var ring = GetCubeRingPositions(HexToCube(centerHex), radius);
        for (var i = 0; i < ring.Count; i++)
            ring[i] = CubeToHex(ring[i]);
        return ring;
    }

    public static int GetHexRingRadius(Vector3Int position, Vector3Int center)
    {
        var (a, b) = (HexToCube(position), HexToCube(center));
        // One step changes two components by 1, so the largest difference is the number of steps:
        // (3, 5) lies max(1, 6, 5) = 6 from (0, 0).
        return Math.Max(Math.Abs(a.X - b.X), Math.Max(Math.Abs(a.Y - b.Y), Math.Abs(a.Z - b.Z)));
    }

    private static Vector3Int Walk(Vector3Int cube, int direction, int steps)
    {
        var offset = GetCubeDirection(direction);
        return new Vector3Int(cube.X + offset.X * steps, cube.Y + offset.Y * steps, cube.Z + offset.Z * steps);
    }
}
