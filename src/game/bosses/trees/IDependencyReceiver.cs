namespace Hexhold.Bosses;

/// <summary>A component or tree node that a character's builder hands a service of this type.</summary>
public interface IDependencyReceiver<T>
{
    void Inject(T dependency);
}
