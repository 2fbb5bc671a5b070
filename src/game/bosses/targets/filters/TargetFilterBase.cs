namespace Hexhold.Bosses;

/// <summary>Decides which units an attacker may aim at. Filters chain: the pre-filter is asked first.</summary>
public abstract class TargetFilterBase : Component
{
    internal TargetFilterBase? _preFilter;

    public virtual bool CanUseTarget(ICombatUnitPresenter attacker, ICombatUnitPresenter target) =>
        _preFilter?.CanUseTarget(attacker, target) != false && CanUse(attacker, target);

    public abstract bool CanUse(ICombatUnitPresenter attacker, ICombatUnitPresenter target);

    /// <summary>The kinds to which a search can be narrowed before this filter is asked.</summary>
    public virtual CombatUnitMask GetTargetCombatUnitMask() => Masks.AllUnits;

    public virtual PlayerMask GetTargetPlayerMask(Player attackerPlayer) => Masks.AllPlayers;

    protected static float Bearing(ICombatUnitPresenter attacker, ICombatUnitPresenter target) =>
        (target.logicalPosition - attacker.logicalPosition).XY.Angle;
}
