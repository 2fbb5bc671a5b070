/*
 * Holds x, y and altitude in one Vector3, so that sums, scaling and blends treat place and height
 * alike. Values are immutable: each operator returns a new one. There are two kinds of equality:
 * == and != allow a small distance, while Matches, Equals and the hash code are exact.
 */
namespace Hexhold.WorldMap;

/// <summary>A camera position over a flat map: the point looked at and the altitude above it.</summary>
public readonly struct VectorXYA(Vector3 vector) : IEquatable<VectorXYA>
{
    private const float Tolerance = 0.00001f;

    public VectorXYA(float x, float y, float a)
        : this(new Vector3(x, y, a)) { }

    public VectorXYA(Vector2 xy, float a = 0)
        : this(new Vector3(xy, a)) { }

    public static VectorXYA zero => default;

    public Vector3 vector { get; } = vector;
    public float x => vector.X;
    public float y => vector.Y;
    public float a => vector.Z;
    public Vector2 xy => new(x, y);

    public static VectorXYA Lerp(VectorXYA from, VectorXYA to, float t) => LerpUnclamped(from, to, Maths.Clamp01(t));

    /// <summary>
    /// From altitude 10 to 20, a t of 1.2 gives 22 here, whereas Lerp stops at 20.
    /// </summary>
    public static VectorXYA LerpUnclamped(VectorXYA from, VectorXYA to, float t) => from + (to - from) * t;

    public static VectorXYA operator +(VectorXYA left, VectorXYA right) => new(left.vector + right.vector);

    public static VectorXYA operator -(VectorXYA left, VectorXYA right) => new(left.vector - right.vector);

    public static VectorXYA operator *(VectorXYA value, float factor) => new(value.vector * factor);

    /// <summary>
    /// A zero divisor does not throw but yields infinities or NaN.
    /// </summary>
    public static VectorXYA operator /(VectorXYA value, float divisor) => new(value.vector / divisor);

    public static explicit operator VectorXYA(Vector3 vector) => new(vector);

    /// <summary>Approximate, so that a glide comes to an end; <see cref="Matches"/> is exact.</summary>
    public static bool operator ==(VectorXYA left, VectorXYA right) =>
        Vector3.Distance(left.vector, right.vector) < Tolerance;

    public static bool operator !=(VectorXYA left, VectorXYA right) => !(left == right);

    public bool Matches(VectorXYA other) => vector == other.vector;

    public bool NotMatches(VectorXYA other) => !Matches(other);

    /// <summary>
    /// Exact, because equal values must have equal hash codes, and two values merely within
    /// Tolerance can hash differently.
    /// </summary>
    public bool Equals(VectorXYA other) => Matches(other);

    public override bool Equals(object? obj) => obj is VectorXYA other && Matches(other);

    public override int GetHashCode() => vector.GetHashCode();

    public override string ToString() => vector.ToString();
}
