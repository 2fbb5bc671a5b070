namespace Hexhold.Art;

/// <summary>A place in a drawing, y down. A pair of numbers converts to one.</summary>
public readonly record struct Point(double X, double Y)
{
    public double Length => Sqrt(X * X + Y * Y);

    public static implicit operator Point((double X, double Y) pair) => new(pair.X, pair.Y);

    public static Point operator +(Point a, Point b) => new(a.X + b.X, a.Y + b.Y);

    public static Point operator -(Point a, Point b) => new(a.X - b.X, a.Y - b.Y);

    public static Point operator *(Point a, double factor) => new(a.X * factor, a.Y * factor);

    public Point Towards(Point other, double share) => this + (other - this) * share;

    public double DistanceTo(Point other) => (other - this).Length;

    /// <summary>The point as path data.</summary>
    public override string ToString() => $"{(float)X} {(float)Y}";
}
