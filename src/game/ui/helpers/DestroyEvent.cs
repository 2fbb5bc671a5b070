/*
 * Remembers the factory that made the object, so that a holder can return it without knowing that
 * factory. Create makes and binds in one call; an object obtained otherwise needs Init first, or
 * ReturnToPool does nothing.
 */
namespace Hexhold.UI;

/// <summary>A pooled object that can give itself back to the factory that made it.</summary>
public sealed class DestroyEvent : Component
{
    private ISceneObjectFactory<DestroyEvent>? _factory;

    public static DestroyEvent Create(ISceneObjectFactory<DestroyEvent> factory, Vector2 position)
    {
        var made = factory.MakeObject(position, null);
        made.Init(factory);
        return made;
    }

    public static T Create<T>(ISceneObjectFactory<DestroyEvent> factory, Vector2 position)
        where T : class =>
        Create(factory, position).Get<T>()
        ?? throw new InvalidOperationException("Object hasn't component with type " + typeof(T).FullName);

    public void Init(ISceneObjectFactory<DestroyEvent> factory) => _factory = factory;

    public void ReturnToPool() => _factory?.DestroyObject(this);
}
