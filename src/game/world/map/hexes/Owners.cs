namespace Hexhold.WorldMap;

/// <summary>The owner numbers of hexes and squads. They are not battle sides: see <see cref="Player"/> for those.</summary>
public static class Owners
{
    /// <summary>Accepts every owner in a look-up.</summary>
    public const int Any = -1;
    public const int Caravan = 0;
    public const int Human = 1;
    public const int Enemy = 2;
}
