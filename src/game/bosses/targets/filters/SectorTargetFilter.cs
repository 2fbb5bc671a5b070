namespace Hexhold.Bosses;

/// <summary>Accepts units in front of the attacker.</summary>
public sealed class SectorTargetFilter : TargetFilterBase
{
    /// <summary>Half the width of the sector.</summary>
    public float angleDegrees;
    internal CharacterRotator _rotator = null!;

    public override bool CanUse(ICombatUnitPresenter? attacker, ICombatUnitPresenter? target) =>
        attacker != null
        && target != null
        && MathF.Abs(Maths.DeltaAngle(_rotator.angle, Bearing(attacker, target))) <= angleDegrees;
}
