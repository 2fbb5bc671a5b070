/*
 * Looks among the unused squads first and turns to buildings only when Choose finds no squad at
 * all. Distances are measured from the attacker.
 */
namespace Hexhold.Bosses;

/// <summary>Prefers squads by kind, then large and near ones; without any it takes the nearest building.</summary>
public sealed class PrioritizedSquadOrBuildingTargetSelector : IterableTargetSelector
{
    private static readonly WarriorType[] _warriorAttackPriority =
    [
        WarriorType.Cavalry,
        WarriorType.Swordsman,
        WarriorType.Archer,
    ];

    public CombatUnitPresenter attacker = null!;

    /// <summary>
    /// The squads arrive sorted by rank, so a later one can pass the rank test only by equalling
    /// the chosen one. It must then have at least as many warriors and be no farther away.
    /// </summary>
    protected override ICombatUnitPresenter? FindTarget(IEnumerable<ICombatUnitPresenter> candidates) =>
        Choose(
            candidates.OfType<SquadPresenter>().OrderBy(Rank),
            (chosen, later) =>
                Rank(later) <= Rank(chosen) && Warriors(later) >= Warriors(chosen) && !IsNearer(chosen, later, attacker)
        )
        ?? (ICombatUnitPresenter?)Choose(
            candidates.OfType<BuildingPresenterProxy>(),
            (chosen, later) => IsNearer(later, chosen, attacker)
        );

    private static int Rank(SquadPresenter squad) => Array.IndexOf(_warriorAttackPriority, squad.token.warriorType);
}
