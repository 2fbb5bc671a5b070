/*
 * Act scans the units that the identifier holds and keeps the closest one that passes the filter,
 * then queues it. It succeeds only if it queued something, so a failed run leaves the queue as it
 * was.
 */
namespace Hexhold.Bosses;

/// <summary>Queues the nearest enemy squad in sight that is not queued yet.</summary>
public sealed class EnqueueTarget
    : InstantNode,
        IDependencyReceiver<Queue<ICombatUnitPresenter>>,
        IDependencyReceiver<CombatUnitIdentifier>,
        IDependencyReceiver<BossPresenter>
{
    private Queue<ICombatUnitPresenter> _queue = null!;
    private CombatUnitIdentifier _identifier = null!;
    private BossPresenter _boss = null!;

    public void Inject(Queue<ICombatUnitPresenter> queue) => _queue = queue;

    public void Inject(CombatUnitIdentifier identifier) => _identifier = identifier;

    public void Inject(BossPresenter boss) => _boss = boss;

    protected override bool Act()
    {
        ICombatUnitPresenter? nearest = null;
        var least = float.MaxValue;
        foreach (var unit in _identifier.targets)
        {
            if (unit is not SquadPresenter || _queue.Contains(unit) || !_boss.IsEnemy(unit))
                continue;
            // Squared distances rank units as true distances would. On a tie the later unit wins:
            // of 9, 4 and 4, the third is taken.
            var distance = Vector3.DistanceSquared(unit.Object.Position, _boss.Position);
            if (distance <= least)
                (nearest, least) = (unit, distance);
        }
        if (nearest != null)
            _queue.Enqueue(nearest);
        return nearest != null;
    }
}
