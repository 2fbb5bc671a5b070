namespace Hexhold.Engine;

/// <summary>Conversions and small operations that the framework's vectors lack.</summary>
public static class VectorExtensions
{
    private const float Tiny = 1e-5f;

    extension(Vector2 v)
    {
        /// <summary>The direction, or zero for a vector too short to have one.</summary>
        public Vector2 Normalized => v.Length() is > Tiny and var length ? v / length : Vector2.Zero;

        /// <summary>Degrees counter-clockwise from +x.</summary>
        public float Angle => MathF.Atan2(v.Y, v.X) * Maths.Rad2Deg;

        public Vector3 ToVector3(float z = 0) => new(v.X, v.Y, z);

        /// <summary>Lays the vector on the ground plane: its y becomes z.</summary>
        public Vector3 ToXZ(float y = 0) => new(v.X, y, v.Y);

        public Vector2 WithX(float x) => new(x, v.Y);

        public Vector2 WithY(float y) => new(v.X, y);

        /// <summary>Turned counter-clockwise.</summary>
        public Vector2 Rotated(float degrees)
        {
            var turn = Maths.Direction(degrees);
            return new Vector2(v.X * turn.X - v.Y * turn.Y, v.X * turn.Y + v.Y * turn.X);
        }

        /// <summary>Steps towards the target without passing it.</summary>
        public Vector2 MoveTowards(Vector2 target, float maxStep)
        {
            var distance = Vector2.Distance(v, target);
            return distance <= maxStep || distance == 0 ? target : v + (target - v) / distance * maxStep;
        }
    }

    extension(Vector3 v)
    {
        public Vector2 XY => new(v.X, v.Y);

        public Vector2 XZ => new(v.X, v.Z);

        /// <summary>The direction, or zero for a vector too short to have one.</summary>
        public Vector3 Normalized => v.Length() is > Tiny and var length ? v / length : Vector3.Zero;

        public Vector3 WithX(float x) => new(x, v.Y, v.Z);

        public Vector3 WithY(float y) => new(v.X, y, v.Z);

        public Vector3 WithZ(float z) => new(v.X, v.Y, z);

        /// <summary>Steps towards the target without passing it.</summary>
        public Vector3 MoveTowards(Vector3 target, float maxStep)
        {
            var distance = Vector3.Distance(v, target);
            return distance <= maxStep || distance == 0 ? target : v + (target - v) / distance * maxStep;
        }
    }

    extension(Quaternion q)
    {
        /// <summary>The angles, each 0..360, from which <see cref="Maths.Euler(Vector3)"/> makes this rotation.</summary>
        public Vector3 Euler
        {
            get
            {
                var x = MathF.Asin(Maths.Clamp(2 * (q.W * q.X - q.Y * q.Z), -1, 1));
                var y = MathF.Atan2(2 * (q.W * q.Y + q.X * q.Z), 1 - 2 * (q.X * q.X + q.Y * q.Y));
                var z = MathF.Atan2(2 * (q.W * q.Z + q.X * q.Y), 1 - 2 * (q.X * q.X + q.Z * q.Z));
                return new Vector3(Wrapped(x), Wrapped(y), Wrapped(z));
            }
        }

        public static Vector3 operator *(Quaternion rotation, Vector3 vector) => Vector3.Transform(vector, rotation);
    }

    // Rounding noise just below zero must not read as a full turn.
    private static float Wrapped(float radians) =>
        radians < -1e-6f ? radians * Maths.Rad2Deg + 360 : MathF.Max(0, radians * Maths.Rad2Deg);
}
