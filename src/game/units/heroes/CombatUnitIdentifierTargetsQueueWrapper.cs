/*
 * Presents the identifier's current target list as a queue without storing one. Each peek scans
 * the list for the unit closest to the identifier, and dequeuing is only a peek: nothing is
 * removed, so the same unit can come back again and again. Callers should check the count first,
 * because an empty list makes both throw.
 */
namespace Hexhold.Units;

/// <summary>Shows a behaviour tree the units within reach as a queue whose head is always the nearest.</summary>
public sealed class CombatUnitIdentifierTargetsQueueWrapper(CombatUnitIdentifier identifier)
    : ITargetsQueue<ICombatUnitPresenter>
{
    public int GetTargetsCount() => identifier.targets.Count;

    public ICombatUnitPresenter PeekTarget()
    {
        var targets = identifier.targets;
        if (targets.Count == 0)
            throw new InvalidOperationException("No target is within reach");

        var nearest = targets[^1];
        foreach (var target in targets)
        {
            if (SquaredDistanceTo(target) < SquaredDistanceTo(nearest))
                nearest = target;
        }
        return nearest;
    }

    public ICombatUnitPresenter DequeueTarget(string? highlightKey) => PeekTarget();

    public void EnqueueTarget(ICombatUnitPresenter target, string? highlightKey) =>
        throw new NotImplementedException("Targets come from the search and cannot be added");

    private float SquaredDistanceTo(ICombatUnitPresenter unit) =>
        Vector3.DistanceSquared(unit.logicalPosition, identifier.Position);
}
