namespace Hexhold.Engine;

/// <summary>Something in a scene that can be destroyed: an object or one of its components.</summary>
public abstract class Entity
{
    private static int _lastId;

    private List<IDisposable>? _owned;

    /// <summary>Unique in this run, and rising in order of construction.</summary>
    public int Id { get; } = ++_lastId;

    public bool IsDestroyed { get; private set; }

    /// <summary>The object itself, or the one that the component is attached to.</summary>
    internal abstract SceneObject Node { get; }

    private protected bool IsDying { get; set; }

    /// <summary>Destroys this at the end of the frame, or of the frame in which the delay (game time) ends.</summary>
    public void Destroy(float delay = 0) => Runtime.DestroyLater(this, delay);

    /// <summary>Destroys this before returning.</summary>
    public abstract void DestroyNow();

    /// <summary>The object's first component of a type or interface.</summary>
    public T? Get<T>()
        where T : class
    {
        foreach (var component in Node.ComponentList)
        {
            if (component is T match)
                return match;
        }
        return null;
    }

    /// <summary>Like <see cref="Get{T}"/>, where a missing component is a mistake in the template.</summary>
    public T Require<T>()
        where T : class => Get<T>() ?? throw new InvalidOperationException($"'{Node.Path}' has no {typeof(T).Name}.");

    public T GetOrAdd<T>()
        where T : Component, new() => Get<T>() ?? Node.Add<T>();

    public T[] GetAll<T>()
        where T : class
    {
        T[] found = [];
        foreach (var component in Node.ComponentList)
        {
            if (component is T match)
                found = [.. found, match];
        }
        return found;
    }

    /// <summary>The first match on this object or the nearest one above it.</summary>
    public T? GetInParent<T>(bool includeInactive = false)
        where T : class
    {
        // A tree that is still being built has no active objects; its own flags count instead.
        for (var node = Node; node is not null; node = node.Parent)
        {
            if ((includeInactive || node.ActiveSelf) && node.Get<T>() is { } match)
                return match;
        }
        return null;
    }

    /// <summary>The first match on this object or below it, depth first.</summary>
    public T? GetInChildren<T>(bool includeInactive = false)
        where T : class
    {
        if (Get<T>() is { } own)
            return own;
        foreach (var child in Node.ChildList)
        {
            if ((includeInactive || child.ActiveSelf) && child.GetInChildren<T>(includeInactive) is { } match)
                return match;
        }
        return null;
    }

    /// <summary>Every match on this object and below it, depth first.</summary>
    public T[] GetAllInChildren<T>(bool includeInactive = false)
        where T : class
    {
        var found = new List<T>();
        GetAllInChildren(found, includeInactive);
        return [.. found];
    }

    /// <summary>Appends every match on this object and below it to a list that the caller keeps.</summary>
    public void GetAllInChildren<T>(List<T> found, bool includeInactive = false)
        where T : class
    {
        foreach (var component in Node.ComponentList)
        {
            if (component is T match)
                found.Add(match);
        }
        foreach (var child in Node.ChildList)
        {
            if (includeInactive || child.ActiveSelf)
                child.GetAllInChildren(found, includeInactive);
        }
    }

    internal void Own(IDisposable disposable)
    {
        if (IsDestroyed)
            disposable.Dispose();
        else
            (_owned ??= []).Add(disposable);
    }

    private protected void MarkDestroyed()
    {
        IsDestroyed = true;
        _owned?.ForEach(static disposable => Log.Guard(static owned => owned.Dispose(), disposable));
        _owned = null;
    }
}
