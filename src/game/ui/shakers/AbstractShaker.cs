/*
 * Passes each shaker command down a chain of shakers and keeps a chain that loops from recursing
 * forever. Subclasses override the commands and call the base method, which does the forwarding.
 */
namespace Hexhold.UI;

/// <summary>A short, reversible motion of a view. Every command also goes to the next shaker of a chain.</summary>
public abstract class AbstractShaker : Component
{
    internal AbstractShaker? _chainedShaker;

    private AbstractShaker? _caller;

    public virtual void ShakeNegative() => InvokeChainedShaker(static shaker => shaker.ShakeNegative());

    public virtual void ShakePositive() => InvokeChainedShaker(static shaker => shaker.ShakePositive());

    public virtual void Stop() => InvokeChainedShaker(static shaker => shaker.Stop());

    public abstract bool IsShaking();

    private void InvokeChainedShaker(Action<AbstractShaker> command)
    {
        if (_chainedShaker.OrNull() is not { } next)
            return;
        // Walks back through the shakers that are forwarding now. In a chain A, B, A, B finds A
        // among its callers and stops there.
        for (var link = this; link != null; link = link._caller)
        {
            if (link != next)
                continue;
            Log.Error("Infinite loop avoided for " + Name);
            return;
        }
        next._caller = this;
        command(next);
        next._caller = null;
    }
}
