namespace Hexhold.Engine;

/// <summary>A factor on a particle's size, by a value that runs through the curve between two bounds.</summary>
public readonly record struct ParticleSizeCurve(Curve Curve, float Multiplier = 1, float From = 0, float To = 1)
{
    public float Evaluate(float value) => Multiplier * Curve.Evaluate(Maths.InverseLerp(From, To, value));
}
