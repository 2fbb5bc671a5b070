/*
 * Supplies the targets for the attack pacing of the base: Init builds a filtered identifier around
 * the attack area, and Attack shoots at its first entry.
 */
namespace Hexhold.Units;

/// <summary>A tower: shoots the first enemy that it finds in range.</summary>
public class DefenceBuildingBehaviour : AttackBuildingBehaviour
{
    internal TargetFilterBase targetFilter = null!;
    protected TargetIndentifier<ICombatUnitPresenter> targetIndentifier = null!;

    public virtual bool HasAnyTarget() => targetIndentifier.targets.Count > 0;

    protected override void Init()
    {
        base.Init();
        targetIndentifier = new TargetIndentifier<ICombatUnitPresenter>(buildingModel.attackDistance)
            .BindPositionTo(attackArea.Object)
            .SetTargetFilter(targetFilter, buildingPresenter.token);
    }

    protected override void Attack()
    {
        // HasAnyTarget is virtual; an override that tracks its own target needs its own Attack as
        // well.
        if (HasAnyTarget())
            ShootProjectile(targetIndentifier.targets[0]);
    }
}
