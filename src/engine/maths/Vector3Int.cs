/*
 * Does whole-number arithmetic on three coordinates, each on its own, and converts the result to
 * Vector3.
 */
namespace Hexhold.Engine;

/// <summary>A cell with three coordinates.</summary>
public record struct Vector3Int(int X, int Y, int Z)
{
    public static Vector3Int Zero => default;

    public static Vector3Int operator +(Vector3Int a, Vector3Int b) => new(a.X + b.X, a.Y + b.Y, a.Z + b.Z);

    public static Vector3Int operator -(Vector3Int a, Vector3Int b) => new(a.X - b.X, a.Y - b.Y, a.Z - b.Z);

    /// <summary>
    /// The factor must stand on the right: (1, 2, 3) * 2 gives (2, 4, 6).
    /// </summary>
    public static Vector3Int operator *(Vector3Int a, int factor) => new(a.X * factor, a.Y * factor, a.Z * factor);

    public static implicit operator Vector3(Vector3Int cell) => new(cell.X, cell.Y, cell.Z);

    public override readonly string ToString() => $"({X}, {Y}, {Z})";
}
