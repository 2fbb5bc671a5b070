namespace Hexhold.Engine;

/// <summary>Loads scenes by name and searches the loaded ones.</summary>
public static class Scenes
{
    private static readonly Dictionary<string, Action<Scene>> _builders = [];
    private static readonly List<Scene> _loaded = [new("")];
    private static readonly Queue<SceneOperation> _operations = [];

    /// <summary>Raised after a scene's creation callbacks, with its name and whether it was added to others.</summary>
    public static event Action<string, bool>? Loaded;

    /// <summary>Raised with the name of a scene that has gone.</summary>
    public static event Action<string>? Unloaded;

    /// <summary>The scene that takes new roots.</summary>
    public static string ActiveName => Active.Name;

    /// <summary>The roots of all loaded scenes, then those kept across scenes.</summary>
    public static IEnumerable<SceneObject> Roots => _loaded.Append(Persistent).SelectMany(scene => scene.Roots);

    internal static Scene Persistent { get; } = new("Persistent");

    internal static Scene Active { get; private set; } = _loaded[0];

    /// <summary>Names a function that builds a scene's roots.</summary>
    public static void Register(string name, Action<Scene> build) => _builders[name] = build;

    public static bool IsLoaded(string name) => _loaded.Exists(scene => scene.Name == name);

    /// <summary>Loads a scene now. Unless it is additive, the loaded ones are destroyed first.</summary>
    public static void Load(string name, bool additive = false)
    {
        if (!_builders.TryGetValue(name, out var build))
            throw new ArgumentException($"There is no scene '{name}'.", nameof(name));
        while (!additive && _loaded.Count > 0)
            Unload(_loaded[^1]);

        var scene = new Scene(name);
        _loaded.Add(scene);
        if (!additive)
            Active = scene;
        build(scene);
        BringToLife(scene);
        Log.Guard(() => Loaded?.Invoke(name, additive));
    }

    /// <summary>Like <see cref="Load"/>, but on a later frame.</summary>
    public static SceneOperation LoadAsync(string name, bool additive = false) => Enqueue(() => Load(name, additive));

    /// <summary>Unloads a scene that was loaded beside another.</summary>
    public static SceneOperation UnloadAsync(string name) =>
        Enqueue(() =>
        {
            if (_loaded.Count > 1 && _loaded.Find(scene => scene.Name == name) is { } scene)
                Unload(scene);
        });

    /// <summary>The first active object of that name.</summary>
    public static SceneObject? Find(string name) => ActiveObjects().FirstOrDefault(node => node.Name == name);

    /// <summary>The first component of a type on an active object.</summary>
    public static T? Find<T>()
        where T : class =>
        Roots
            .Where(root => root.IsActive)
            .Select(root => root.GetInChildren<T>())
            .FirstOrDefault(match => match is not null);

    /// <summary>All components of a type on active objects, in tree order.</summary>
    public static T[] FindAll<T>()
        where T : class => [.. Roots.Where(root => root.IsActive).SelectMany(root => root.GetAllInChildren<T>())];

    /// <summary>Every active object, in tree order.</summary>
    public static IEnumerable<SceneObject> ActiveObjects()
    {
        var open = new Stack<SceneObject>(Roots.Reverse());
        while (open.TryPop(out var node))
        {
            if (!node.IsActive)
                continue;
            yield return node;
            for (var i = node.ChildList.Count - 1; i >= 0; i--)
                open.Push(node.ChildList[i]);
        }
    }

    internal static void Step()
    {
        if (!_operations.TryPeek(out var operation))
            return;
        operation.Advance();
        if (operation.IsDone)
            _operations.Dequeue();
    }

    internal static void Reset()
    {
        Loaded = null;
        Unloaded = null;
        _operations.Clear();
        while (_loaded.Count > 0)
            Unload(_loaded[^1]);
        DestroyRoots(Persistent);
        _builders.Clear();
        _loaded.Add(Active = new Scene(""));
    }

    // All roots are active before the first callback, so a component can find those that come after it.
    private static void BringToLife(Scene scene)
    {
        var first = int.MaxValue;
        foreach (var root in scene.Built)
        {
            root.Link(null, scene);
            first = Math.Min(first, root.Awaken());
        }
        scene.Built.Clear();
        if (first != int.MaxValue)
            SceneObject.SettleFrom(first);
    }

    private static SceneOperation Enqueue(Action perform)
    {
        var operation = new SceneOperation(perform);
        _operations.Enqueue(operation);
        return operation;
    }

    private static void Unload(Scene scene)
    {
        DestroyRoots(scene);
        _loaded.Remove(scene);
        if (Active == scene && _loaded.Count > 0)
            Active = _loaded[0];
        if (scene.Name.Length > 0)
            Log.Guard(Unloaded, scene.Name);
    }

    private static void DestroyRoots(Scene scene)
    {
        while (scene.Roots.Count > 0)
        {
            var root = scene.Roots[0];
            root.DestroyNow();
            scene.Roots.Remove(root);
        }
    }
}
