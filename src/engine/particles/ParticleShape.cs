namespace Hexhold.Engine;

/// <summary>Where particles are born: within an ellipse, drawn out sideways by a length. It grows with the object.</summary>
/// <param name="Scale">Squashes the circle of the radius into the ellipse.</param>
/// <param name="IsRim">Only on the edge, and flying outward instead of in the system's direction.</param>
public readonly record struct ParticleShape(float Radius, Vector2 Scale, float Length = 0, bool IsRim = false);
