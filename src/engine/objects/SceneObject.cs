namespace Hexhold.Engine;

/// <summary>
/// A node of the scene tree. A new one is detached, and nothing on it runs until it joins a scene or a live parent.
/// </summary>
public partial class SceneObject(string name) : Entity
{
    // One stack for all nested activations: each works on its own top range.
    private static readonly List<Component> _settling = [];

    private int? _ownLayer;
    private int _layer;

    public string Name { get; set; } = name;

    public string Tag { get; set; } = "";

    /// <summary>0 to 31, for cameras and ray casts. The parent's, until set.</summary>
    public int Layer
    {
        get => _layer;
        set
        {
            _ownLayer = value;
            Inherit();
        }
    }

    public SceneObject? Parent { get; private set; }

    public IReadOnlyList<SceneObject> Children => ChildList;

    /// <summary>The object's own switch, whatever its parents are.</summary>
    public bool ActiveSelf { get; private set; } = true;

    /// <summary>Whether this and all its parents are active, and in a scene.</summary>
    public bool IsActive { get; private set; }

    /// <summary>The names from the root down, joined by slashes.</summary>
    public string Path => Parent is null ? Name : $"{Parent.Path}/{Name}";

    /// <summary>The place among the parent's children; interface elements draw in this order.</summary>
    public int SiblingIndex
    {
        get => Parent?.ChildList.IndexOf(this) ?? 0;
        set
        {
            if (Parent is null || IsDestroyed)
                return;
            Parent.ChildList.Remove(this);
            Parent.ChildList.Insert(Math.Clamp(value, 0, Parent.ChildList.Count), this);
        }
    }

    internal List<SceneObject> ChildList { get; } = [];

    internal List<Component> ComponentList { get; } = [];

    /// <summary>Set on the roots of a scene only.</summary>
    internal Scene? Scene { get; private set; }

    internal override SceneObject Node => this;

    private SceneObject Root => Parent?.Root ?? this;

    /// <summary>Makes an object that is live at once: under the parent, or as a root of the active scene.</summary>
    public static SceneObject Create(string name, SceneObject? parent = null)
    {
        var created = new SceneObject(name);
        created.Attach(parent);
        return created;
    }

    public SceneObject AddChild(string name) => Create(name, this);

    /// <summary>Parents a built tree here, keeping its local pose.</summary>
    public T AddChild<T>(T child)
        where T : Entity
    {
        child.Node.SetParent(this, keepWorldPose: false);
        return child;
    }

    public T Add<T>()
        where T : Component, new() => Add(new T());

    /// <summary>Attaches the component; on an active object it is created and enabled before this returns.</summary>
    public T Add<T>(T component)
        where T : Component
    {
        component.Object = this;
        ComponentList.Add(component);
        component.Settle();
        return component;
    }

    public void SetActive(bool isActive)
    {
        if (ActiveSelf == isActive || IsDestroyed)
            return;
        ActiveSelf = isActive;
        Settle();
    }

    /// <summary>Moves this under another object, or with null to the top of its scene.</summary>
    public void SetParent(SceneObject? parent, bool keepWorldPose = true)
    {
        if (parent == Parent || IsDestroyed)
            return;
        parent = parent.OrNull();
        for (var above = parent; above is not null; above = above.Parent)
        {
            if (above == this)
                throw new InvalidOperationException($"'{Path}' cannot be its own ancestor.");
        }

        var scene = parent is null ? Root.Scene : null;
        if (keepWorldPose)
        {
            var (position, rotation, scale) = (Position, Rotation, WorldScale);
            Link(parent, scene);
            SetWorldPose(position, rotation, scale);
        }
        else
        {
            Link(parent, scene);
        }
        Settle();
    }

    public void SetAsFirstSibling() => SiblingIndex = 0;

    public void SetAsLastSibling() => SiblingIndex = int.MaxValue;

    /// <summary>The descendant at a path of names such as "Frame/Title", active or not.</summary>
    public SceneObject? Find(string path)
    {
        var slash = path.IndexOf('/');
        var name = slash < 0 ? path.AsSpan() : path.AsSpan(0, slash);
        foreach (var child in ChildList)
        {
            if (name.SequenceEqual(child.Name))
                return slash < 0 ? child : child.Find(path[(slash + 1)..]);
        }
        return null;
    }

    /// <summary>The first descendant of that name at any depth, active or not.</summary>
    public SceneObject? FindDeep(string name)
    {
        foreach (var child in ChildList)
        {
            if ((child.Name == name ? child : child.FindDeep(name)) is { } match)
                return match;
        }
        return null;
    }

    /// <summary>Lets the tree that this belongs to outlive scene loads.</summary>
    public void KeepAcrossScenes()
    {
        var root = Root;
        root.Link(null, Scenes.Persistent);
        root.Settle();
    }

    public sealed override void DestroyNow()
    {
        if (IsDying)
            return;
        IsDying = true;
        Settle();
        while (ComponentList.Count > 0)
        {
            var component = ComponentList[0];
            component.DestroyNow();
            ComponentList.Remove(component);
        }
        while (ChildList.Count > 0)
        {
            var child = ChildList[0];
            child.DestroyNow();
            ChildList.Remove(child);
        }
        Link(null, null);
        MarkDestroyed();
    }

    public override string ToString() => Name;

    /// <summary>Brings a detached tree to life under a parent, or in the active scene.</summary>
    internal void Attach(SceneObject? parent)
    {
        parent = parent.OrNull();
        Link(parent, parent is null ? Scenes.Active : null);
        Settle();
    }

    /// <summary>Changes the place in the tree without running any callback.</summary>
    internal void Link(SceneObject? parent, Scene? scene)
    {
        StopDependingOnParent();
        (Parent?.ChildList ?? Scene?.Roots)?.Remove(this);
        (Parent, Scene) = (parent, scene);
        (Parent?.ChildList ?? Scene?.Roots)?.Add(this);
        Invalidate();
        Inherit();
    }

    /// <summary>Updates the active flags of the subtree and returns where its affected components begin.</summary>
    internal int Awaken()
    {
        var first = _settling.Count;
        var isActive = ActiveSelf && !IsDying && (Parent?.IsActive ?? Scene is not null);
        if (isActive == IsActive)
            return first;
        IsActive = isActive;
        _settling.AddRange(ComponentList);
        foreach (var child in ChildList)
            child.Awaken();
        return first;
    }

    /// <summary>Runs the callbacks of the components gathered by <see cref="Awaken"/>.</summary>
    internal static void SettleFrom(int first)
    {
        for (int i = first, end = _settling.Count; i < end; i++)
            _settling[i].Settle();
        _settling.RemoveRange(first, _settling.Count - first);
    }

    private void Settle() => SettleFrom(Awaken());

    private void Inherit()
    {
        var layer = _ownLayer ?? Parent?._layer ?? 0;
        if (layer == _layer)
            return;
        _layer = layer;
        foreach (var child in ChildList)
            child.Inherit();
    }
}
