namespace Hexhold.Units;

/// <summary>How many deaths a cemetery needs for one skeleton.</summary>
public sealed class SkeletonSpawnSettings
{
    /// <summary>Souls for one skeleton.</summary>
    public int maxSoulsCount = 4;

    /// <summary>Souls from one dead warrior.</summary>
    public float warriorToSoulCoefficient = 0.5f;
}
