/*
 * Reads the head unit's position once, when the turn starts, so the aim isn't updated if the unit
 * moves during it.
 */
namespace Hexhold.Bosses;

/// <summary>Turns to the first queued unit.</summary>
public sealed class RotateToTargetInQueue : RotateNode, IDependencyReceiver<ITargetsQueue<ICombatUnitPresenter>>
{
    private ITargetsQueue<ICombatUnitPresenter> _queue = null!;

    public void Inject(ITargetsQueue<ICombatUnitPresenter> queue) => _queue = queue;

    protected override Vector2? Aim() => _queue.GetTargetsCount() > 0 ? _queue.PeekTarget().Object.Position.XY : null;
}
