namespace Hexhold.Bosses;

/// <summary>Offers one target at a time.</summary>
public abstract class SingleTargetSelector : TargetSelector
{
    public abstract ICombatUnitPresenter? GetTarget();
}
