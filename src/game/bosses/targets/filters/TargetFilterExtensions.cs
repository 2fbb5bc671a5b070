namespace Hexhold.Bosses;

/// <summary>The masks of a filter that may be missing, in which case everything passes.</summary>
public static class TargetFilterExtensions
{
    public static PlayerMask GetTargetPlayerFlags(this TargetFilterBase? filter, Player attackerPlayer) =>
        filter?.GetTargetPlayerMask(attackerPlayer) ?? Masks.AllPlayers;

    public static CombatUnitMask GetTargetCombatUnitFlags(this TargetFilterBase? filter) =>
        filter?.GetTargetCombatUnitMask() ?? Masks.AllUnits;
}
