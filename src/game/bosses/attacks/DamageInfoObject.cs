namespace Hexhold.Bosses;

/// <summary>One attack: on whom, and for how much.</summary>
public class DamageInfoObject(ICombatUnitPresenter target, int damage)
{
    public ICombatUnitPresenter target { get; } = target;
    public int damage { get; } = damage;
}
