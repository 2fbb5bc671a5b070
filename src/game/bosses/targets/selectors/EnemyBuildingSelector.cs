/*
 * Folds the buildings among the unused candidates with Choose, in the order given: a later one
 * replaces the choice only if it has more warriors and is also strictly nearer to the boss.
 */
namespace Hexhold.Bosses;

/// <summary>Prefers a building that is both better manned and nearer.</summary>
public sealed class EnemyBuildingSelector : IterableTargetSelector
{
    public BossPresenter bossPresenter = null!;

    protected override ICombatUnitPresenter? FindTarget(IEnumerable<ICombatUnitPresenter> candidates) =>
        Choose(
            candidates.OfType<BuildingPresenterProxy>(),
            (chosen, later) => Garrison(later) > Garrison(chosen) && IsNearer(later, chosen, bossPresenter)
        );

    private static int Garrison(BuildingPresenterProxy building) => building.concreteModel.warriorsAmount.Value;
}
