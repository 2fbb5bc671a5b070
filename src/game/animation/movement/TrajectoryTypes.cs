namespace Hexhold.Animation;

/// <summary>The shape of a flight's arc.</summary>
public enum TrajectoryTypes : byte
{
    LINEAR,
    HALF_SINE,
    PARABOLIC,
    ParabolicSharpUp,
    ParabolicSharpDown,
    ParabolicSlowUp,
    ParabolicSlowDown,
    CURVE = 10,
}
