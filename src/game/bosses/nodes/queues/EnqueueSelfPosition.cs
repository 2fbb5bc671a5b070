/*
 * Copies the boss's position, flattened to XY, at the moment the node starts; the queued spot
 * doesn't follow the boss if it moves afterwards.
 */
namespace Hexhold.Bosses;

/// <summary>Queues the spot where the boss stands.</summary>
public sealed class EnqueueSelfPosition
    : BehaviorNode,
        IDependencyReceiver<Queue<Vector2>>,
        IDependencyReceiver<BossPresenter>
{
    private Queue<Vector2> _positions = null!;
    private BossPresenter _boss = null!;

    public void Inject(Queue<Vector2> positions) => _positions = positions;

    public void Inject(BossPresenter boss) => _boss = boss;

    protected override void StartAction() => _positions.Enqueue(_boss.Position.XY);
}
