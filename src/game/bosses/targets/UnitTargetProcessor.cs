/*
 * Fills the target queue by repeated search: each pass asks the selector for its candidates, takes
 * the best one not yet queued, and enqueues it with its mark.
 */
namespace Hexhold.Bosses;

/// <summary>Queues the units in sight that a comparer ranks greatest; of equals, the one found later.</summary>
public abstract class UnitTargetProcessor : BossTargetProcessor<ICombatUnitPresenter>
{
    internal AreaMultiTargetSelector _multiTargetSelector = null!;
    internal CombatUnitComparer _combatUnitComparer = null!;

    public override void PrepareTargets(int targetsCount, string? highlightKey)
    {
        // Stops early when no unqueued candidate is left, so fewer targets than asked for may be
        // added.
        for (var i = 0; i < targetsCount && FindTarget() is { } target; i++)
            EnqueueTarget(target, highlightKey);
    }

    private ICombatUnitPresenter? FindTarget()
    {
        ICombatUnitPresenter? best = null;
        var candidates = _multiTargetSelector.GetTargets();
        for (var i = 0; i < candidates.Count; i++)
        {
            var unit = candidates[i];
            // Skipping queued units makes each pass yield the next best. The first free unit is
            // taken without comparing; after that, a result of 0 replaces the earlier one.
            if (!_targetsQueue.Contains(unit) && (best == null || _combatUnitComparer.Compare(best, unit) <= 0))
                best = unit;
        }
        return best;
    }
}
