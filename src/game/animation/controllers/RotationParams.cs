namespace Hexhold.Animation;

/// <summary>A recipe for turning an effect. Angles are in degrees.</summary>
public sealed class RotationParams
{
    public bool enabled;
    public RotationSetupMethods SetupMethod;
    public RotationUpdateMethods UpdateMethod;
    public float FixedAngle;

    /// <summary>One angle a view direction of the spawner.</summary>
    public float[] AnglePerDirection = [];
    public float RelativeAngle;
    public float TurnsPerSecond;
    public float WaveAmplitude;
    public float WavesPerSecond;
}
