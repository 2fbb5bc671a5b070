namespace Hexhold.Engine;

/// <summary>A named set of root objects that load and unload together.</summary>
public sealed class Scene
{
    internal Scene(string name) => Name = name;

    public string Name { get; }

    internal List<SceneObject> Roots { get; } = [];

    /// <summary>The roots given to <see cref="Add{T}"/>, which join the scene once all are built.</summary>
    internal List<SceneObject> Built { get; } = [];

    /// <summary>Adds a root, given as the object or one of its components. Roots come to life in this order.</summary>
    public T Add<T>(T root)
        where T : Entity
    {
        Built.Add(root.Node);
        return root;
    }

    /// <summary>Adds an empty root.</summary>
    public SceneObject Add(string name) => Add(new SceneObject(name));
}
