namespace Hexhold.Bosses;

/// <summary>An interrupter that is addressed by key.</summary>
public sealed class KeyInterrupter(string interruptionKey, BehaviorNode node)
    : Interrupter(node),
        IDependencyReceiver<InterruptionObserver>
{
    public void Inject(InterruptionObserver observer) => observer.AddObservable(interruptionKey, this);
}
