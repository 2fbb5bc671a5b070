/*
 * Aim peeks at the head without removing it, so the unit stays queued after the walk, and Walk
 * reads its position anew on each call to follow it as it moves.
 */
namespace Hexhold.Bosses;

/// <summary>Walks to the first queued unit.</summary>
public sealed class MoveToTargetInQueue() : MoveNode(null), IDependencyReceiver<ITargetsQueue<ICombatUnitPresenter>>
{
    private ITargetsQueue<ICombatUnitPresenter> _queue = null!;
    private ICombatUnitPresenter? _target;

    public void Inject(ITargetsQueue<ICombatUnitPresenter> queue) => _queue = queue;

    protected override bool Aim() => (_target = _queue.GetTargetsCount() > 0 ? _queue.PeekTarget() : null) != null;

    protected override NodeStatus Walk() => WalkTo(_target!.logicalPosition.XY);
}
