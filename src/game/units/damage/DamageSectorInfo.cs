namespace Hexhold.Units;

/// <summary>An attack that sweeps a sector of <paramref name="angle"/> degrees toward its target.</summary>
public sealed class DamageSectorInfo(
    ICombatUnitPresenter target,
    CombatUnitIdentifier identifier,
    int damage,
    float angle,
    float radius,
    float damageCoefficient
) : DamageInfoObject(target, damage)
{
    public CombatUnitIdentifier identifier { get; } = identifier;
    public float angle { get; } = angle;
    public float radius { get; } = radius;

    /// <summary>The exponent by which damage falls off toward the sector's edges.</summary>
    public float damageCoefficient { get; } = damageCoefficient;
}
