/*
 * On start, forces its status on the interrupters that have added themselves under its key to the
 * shared InterruptionObserver, which must be injected first.
 */
namespace Hexhold.Bosses;

/// <summary>Forces a status on every interrupter of a key.</summary>
public sealed class KeyInterruptionPerformer(string interruptionKey, NodeStatus interruptionStatus)
    : BehaviorNode,
        IDependencyReceiver<InterruptionObserver>
{
    private InterruptionObserver _observer = null!;

    public void Inject(InterruptionObserver observer) => _observer = observer;

    protected override void StartAction() => _observer.Interrupt(new(interruptionKey, interruptionStatus));
}
