namespace Hexhold.Bosses;

/// <summary>An attack on a spot. Aimed at a unit, it strikes where the unit stands.</summary>
public abstract class AttackToPositionStrategy : AttackToCombatUnitStrategy, IAttackStrategy<Vector2>
{
    public override void Attack(ICombatUnitPresenter target, int damage) => Attack(target.logicalPosition.XY, damage);

    public abstract void Attack(Vector2 position, int damage);
}
