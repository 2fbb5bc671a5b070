namespace Hexhold.Bosses;

/// <summary>Keeps its delay as long as the character's attack interval, also while it runs.</summary>
public sealed class InjectedDelayDecorator(Delay delay)
    : BehaviorDecorator<Delay>(delay),
        IDependencyReceiver<IDelayable>
{
    private IDelayable _delayable = null!;

    public void Inject(IDelayable delayable) => _delayable = delayable;

    protected override NodeStatus UpdateAction()
    {
        child.SetDelay(_delayable.delay);
        return child.OnUpdate();
    }
}
