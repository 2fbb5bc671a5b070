/*
 * Takes the unit off one queue and appends its current XY position to the other, so later movement
 * of the unit has no effect. With no unit queued it fails and leaves the positions untouched.
 */
namespace Hexhold.Bosses;

/// <summary>Swaps the first queued unit for the spot where it stands.</summary>
public sealed class TransferFromTargetsToPositionsQueue
    : InstantNode,
        IDependencyReceiver<Queue<Vector2>>,
        IDependencyReceiver<Queue<ICombatUnitPresenter>>
{
    private Queue<Vector2> _positions = null!;
    private Queue<ICombatUnitPresenter> _units = null!;

    public void Inject(Queue<Vector2> positions) => _positions = positions;

    public void Inject(Queue<ICombatUnitPresenter> units) => _units = units;

    protected override bool Act()
    {
        if (!_units.TryDequeue(out var unit))
            return false;
        _positions.Enqueue(unit.Object.Position.XY);
        return true;
    }
}
