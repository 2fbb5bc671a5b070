namespace Hexhold.Animation;

/// <summary>How much an effect's particles are scaled, and which of their values take part.</summary>
public sealed class ParticleScaleParams
{
    public bool enabled;
    public float OverallScale = 1;

    /// <summary>Growth for each cell of altitude.</summary>
    public float AltitudeScaleFactor;
    public bool Gravity = true;
    public bool StartSize = true;
    public bool StartSpeed = true;
    public bool Emission;
    public bool Shape;
    public bool VelocityOverLifetime;
    public bool LimitVelocityOverLifetime;
    public bool InheritVelocity;
    public bool ForceOverLifetime;
    public bool SizeOverLifetime;
    public bool SizeBySpeed;
    public bool Collision;
    public bool Trails;
}
