namespace Hexhold.Units;

/// <summary>Wires the components of a character that its builder does not know by name.</summary>
public static class InjectionUtils
{
    /// <summary>Hands a value to every active receiver on the component's object and below it.</summary>
    public static void Inject<T>(this Component component, T value)
    {
        foreach (var receiver in component.Object.GetAllInChildren<IDependencyReceiver<T>>())
            receiver.Inject(value);
    }

    public static void InitBehaviors(this Component component)
    {
        foreach (var behavior in component.Object.GetAllInChildren<IInitiableBehavior>())
            behavior.InitBehavior();
    }
}
