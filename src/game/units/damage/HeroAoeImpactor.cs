/*
 * Takes the radius of an area hit from the attacking hero's stats and gives it to both the target
 * search and the scaler before the base class sets up the rest.
 */
namespace Hexhold.Units;

/// <summary>An area hit that is as wide as the attacking hero's splash.</summary>
public sealed class HeroAoeImpactor : AoeImpactor
{
    internal CustomTransformScaler _scaler = null!;

    public override void Init(
        ICombatUnitPresenter attacker,
        CombatUnitMask targetUnitMask,
        PlayerMask targetPlayerMask,
        int damage,
        bool splitDamage,
        float delay,
        TargetFilter? targetFilter = null,
        Action<AttackInfo>? onTargetAttackComplete = null
    )
    {
        // Only a hero may attack with this: another kind of model fails the cast, and a null one
        // fails on reading its stats.
        var radius = ((HeroModel)attacker.model!).ttx.splashMeleeRadius;
        _targetIdentifier.Radius = radius;
        _scaler.SetScale(new Vector3(radius, radius, 1));
        base.Init(
            attacker,
            targetUnitMask,
            targetPlayerMask,
            damage,
            splitDamage,
            delay,
            targetFilter,
            onTargetAttackComplete
        );
    }
}
