namespace Hexhold.Engine;

/// <summary>A recipe for an object tree, for code that does not know the type of its root.</summary>
public abstract class Template
{
    /// <summary>The type that the template's function returns.</summary>
    public abstract Type RootType { get; }

    /// <summary>Builds the tree without bringing it to life.</summary>
    public abstract SceneObject BuildObject();

    /// <summary>Builds the tree and brings it to life under a parent, or in the active scene.</summary>
    public SceneObject InstantiateObject(SceneObject? parent = null)
    {
        var root = BuildObject();
        root.Attach(parent);
        return root;
    }
}

/// <summary>A recipe for an object tree: a function that builds it detached and returns its root or root component.</summary>
public sealed class Template<T>(Func<T> build) : Template
    where T : Entity
{
    public override Type RootType => typeof(T);

    /// <summary>Builds the tree without bringing it to life, to nest it in another template.</summary>
    public T Build() => build();

    public override SceneObject BuildObject() => build().Node;

    /// <summary>Builds the tree and brings it to life: creation callbacks have run when this returns.</summary>
    public T Instantiate(SceneObject? parent = null)
    {
        var root = build();
        root.Node.Attach(parent);
        return root;
    }

    /// <summary>Like <see cref="Instantiate(SceneObject)"/>, already at a world position when its callbacks run.</summary>
    public T Instantiate(Vector3 position, SceneObject? parent = null)
    {
        var root = build();
        root.Node.Link(parent, null);
        root.Node.Position = position;
        root.Node.Attach(parent);
        return root;
    }

    /// <summary>Places the tree inactive: its creation callbacks wait until it is activated.</summary>
    public T InstantiateInactive(SceneObject? parent = null)
    {
        var root = build();
        root.Node.SetActive(false);
        root.Node.Attach(parent);
        return root;
    }
}
