/*
 * Compares the unit's distance from the path provider's closest point with a limit read afresh at
 * each check; an empty queue gives false.
 */
namespace Hexhold.Bosses;

/// <summary>Whether the first queued unit is too far from the patrol path.</summary>
public sealed class IsDistanceGreater_FromTargetToPath(string queueKey, string pathProviderKey, string maxDistanceKey)
    : ConditionNode
{
    private ITargetsQueue<ICombatUnitPresenter>? _queue;
    private IPathProvider? _path;

    public override bool Check()
    {
        // Called for its effect on _path, which the comparison below uses directly.
        variables.GetIfNull(pathProviderKey, ref _path);
        var maxDistance = variables.GetFloat(maxDistanceKey);
        return variables.GetIfNull(queueKey, ref _queue).GetTargetsCount() > 0
            && _path.GetVectorToClosestPathPointFromPosition(_queue.PeekTarget().logicalPosition.XY).Length()
                > maxDistance;
    }
}
