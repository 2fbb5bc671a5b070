/*
 * StartAction drains the whole queue through Merge into _merged, then queues the results again in
 * order and clears the list for the next run.
 */
namespace Hexhold.Bosses;

/// <summary>Merges queued spots that lie close together into their midpoint.</summary>
public sealed class TransformPointsInQueueToCenterIfDistanceLess(float minDistance = 1, string? highLightKey = null)
    : BehaviorNode,
        IDependencyReceiver<ITargetsQueue<Vector2>>
{
    private readonly List<Vector2> _merged = new(2);
    private ITargetsQueue<Vector2> _queue = null!;

    public void Inject(ITargetsQueue<Vector2> queue) => _queue = queue;

    protected override void StartAction()
    {
        while (_queue.GetTargetsCount() > 0)
            Merge(_queue.DequeueTarget());
        foreach (var point in _merged)
            _queue.EnqueueTarget(point, highLightKey);
        _merged.Clear();
    }

    private void Merge(Vector2 point)
    {
        for (var i = 0; i < _merged.Count; i++)
        {
            // With a minimum of 1, (0,0) and (0.8,0) become (0.4,0), and a following (1.2,0) moves
            // that to (0.8,0). Points exactly 1 apart stay separate.
            if (Vector2.DistanceSquared(_merged[i], point) < minDistance * minDistance)
            {
                _merged[i] = (_merged[i] + point) / 2;
                return;
            }
        }
        _merged.Add(point);
    }
}
