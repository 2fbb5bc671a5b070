/*
 * Decides whether a target may be attacked, by a mask of unit kinds and an option for its side.
 * CanUse tests a single unit, while the two mask methods express the same choices as bit masks. A
 * new option needs a case in both switches, or it falls to the default and matches nobody.
 */
namespace Hexhold.Bosses;

/// <summary>Accepts units by kind and side.</summary>
public sealed class TargetFilter : TargetFilterBase
{
    internal CombatUnitMask _useCombatUnits;
    internal TargetFilterOptions _useTargets;
    internal bool _checkIsDead = true;

    /// <summary>Lets an active unit of any other kind pass the test of kinds.</summary>
    public bool checkIsActive;

    public override bool CanUse(ICombatUnitPresenter attacker, ICombatUnitPresenter target)
    {
        // True when the unit has no bit outside the mask. With a mask of 6, type 2 gives 2 & ~6 =
        // 0 and passes, while type 8 leaves 8 and fails.
        var isOfKind = (target.GetCombatUnitType() & ~_useCombatUnits) == 0;
        if (!isOfKind && !(checkIsActive && target.Object.IsActive))
            return false;
        return _useTargets switch
        {
            TargetFilterOptions.Enemy => attacker.IsEnemy(target, _checkIsDead),
            TargetFilterOptions.EnemyExceptNeutral => attacker.IsEnemy(target, _checkIsDead) && !IsNeutral(target),
            TargetFilterOptions.NeutralOnly => attacker.IsEnemy(target, _checkIsDead) && IsNeutral(target),
            TargetFilterOptions.Ally => attacker.IsAlly(target, _checkIsDead),
            TargetFilterOptions.Any => target.IsValidTarget(_checkIsDead),
            _ => false,
        };
    }

    public override CombatUnitMask GetTargetCombatUnitMask() => _useCombatUnits;

    /// <summary>
    /// Covers sides only and knows nothing of death, which CanUse checks for each unit.
    /// </summary>
    public override PlayerMask GetTargetPlayerMask(Player attackerPlayer)
    {
        var own = Helper.PlayerToMask(attackerPlayer);
        // Plain Enemy inverts the attacker's own bit and so still includes neutrals; the next case
        // removes them by adding their bit before inverting.
        return _useTargets switch
        {
            TargetFilterOptions.Enemy => ~own,
            TargetFilterOptions.EnemyExceptNeutral => ~(own | PlayerMask.Neutral),
            TargetFilterOptions.NeutralOnly => PlayerMask.Neutral,
            TargetFilterOptions.Ally => own,
            TargetFilterOptions.Any => Masks.AllPlayers,
            _ => 0,
        };
    }

    private static bool IsNeutral(ICombatUnitPresenter unit) => unit.controller.player == Player.Neutral;
}
