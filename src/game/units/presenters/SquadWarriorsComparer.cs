/*
 * Subtracts warrior counts; a squad without a model counts as 0 and so ranks ahead of any squad
 * with warriors.
 */
namespace Hexhold.Units;

/// <summary>Smaller squads come first.</summary>
public sealed class SquadWarriorsComparer : SquadComparer
{
    protected override int CompareHook(SquadPresenter x, SquadPresenter y) => Warriors(x) - Warriors(y);

    private static int Warriors(SquadPresenter squad) => squad.concreteModel?.warriorsCount.Value ?? 0;
}
