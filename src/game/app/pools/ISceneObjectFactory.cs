namespace Hexhold.App;

/// <summary>Makes and discards scene objects, hiding whether they are pooled.</summary>
public interface ISceneObjectFactory<T>
    where T : Component
{
    T MakeObject(Vector2 position, SceneObject? parent = null);
    void DestroyObject(T obj);
}
