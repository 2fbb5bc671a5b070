namespace Hexhold.WorldMap;

/// <summary>
/// How the map's flat layers are cut into sprites; the painter of those sprites compiles this too.
/// A region (the sea, a realm) is drawn from tiles half a hex wide that reach from the centres of one row of hexes to
/// those of the next. Such a tile touches four hexes, and its index says which of them lie in the region.
/// </summary>
public static class LandscapeTiling
{
    /// <summary>The meadow repeats after this many hexes.</summary>
    public const int MeadowColumns = 6;
    public const int MeadowRows = 4;

    public const int RegionTileCount = 32;
    public const int HexesPerTile = 4;

    /// <summary>Set in the index of a tile whose near hex centre is its right corner rather than its left.</summary>
    public const int Mirrored = 1 << HexesPerTile;

    /// <summary>The bits of a tile that lies wholly in the region.</summary>
    public const int AllHexes = Mirrored - 1;

    private static readonly Vector2[] Centres = [new(-2.5f, -4), new(7.5f, -4), new(-7.5f, 4), new(2.5f, 4)];

    /// <summary>Where the hex of one bit of the index lies from the tile's centre, as (x, z).</summary>
    public static Vector2 HexOffset(int bit, bool mirrored) => Centres[bit] * new Vector2(mirrored ? -1 : 1, 1);

    public static IEnumerable<Vector2> HexesInside(int index) =>
        Enumerable
            .Range(0, HexesPerTile)
            .Where(bit => (index >> bit & 1) != 0)
            .Select(bit => HexOffset(bit, index >= Mirrored));
}
