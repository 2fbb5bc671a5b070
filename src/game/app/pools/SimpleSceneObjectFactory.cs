/*
 * Clones the template for each request and destroys the clone's scene object on return, so no
 * instance is used twice.
 */
namespace Hexhold.App;

/// <summary>Instantiates every object afresh.</summary>
public sealed class SimpleSceneObjectFactory<T>(Template<T> template) : ISceneObjectFactory<T>
    where T : Component
{
    public T MakeObject(Vector2 position, SceneObject? parent = null) =>
        template.Instantiate(position.ToVector3(), parent);

    public void DestroyObject(T obj) => obj.Object.Destroy();
}
