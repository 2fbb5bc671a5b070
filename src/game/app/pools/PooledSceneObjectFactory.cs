/*
 * Adapts a pool to the factory interface, so discarding an object returns it for reuse unless the
 * pool is full.
 */
namespace Hexhold.App;

/// <summary>Takes its objects from a pool.</summary>
public sealed class PooledSceneObjectFactory<T>(SceneObjectPool pool) : ISceneObjectFactory<T>
    where T : Component
{
    public T MakeObject(Vector2 position, SceneObject? parent = null) => pool.Pop<T>(position.ToVector3(), parent);

    public void DestroyObject(T obj) => pool.ReturnBack(obj);
}
