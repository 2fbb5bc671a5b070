/*
 * Adds, subtracts and scales pairs of whole numbers, coordinate by coordinate, and converts them
 * to Vector2.
 */
namespace Hexhold.Engine;

/// <summary>A cell of a plane grid.</summary>
public record struct Vector2Int(int X, int Y)
{
    public static Vector2Int Zero => default;

    public static Vector2Int operator +(Vector2Int a, Vector2Int b) => new(a.X + b.X, a.Y + b.Y);

    public static Vector2Int operator -(Vector2Int a, Vector2Int b) => new(a.X - b.X, a.Y - b.Y);

    public static Vector2Int operator *(Vector2Int a, int factor) => new(a.X * factor, a.Y * factor);

    /// <summary>
    /// Coordinates beyond 16,777,216 in size may be rounded, as a float cannot hold each of them.
    /// </summary>
    public static implicit operator Vector2(Vector2Int cell) => new(cell.X, cell.Y);

    public override readonly string ToString() => $"({X}, {Y})";
}
