/*
 * Collects objects and destroys those still alive when a scene is next unloaded. The first object
 * added subscribes to the unload event; the handler unsubscribes and empties the list, so a later
 * addition starts a new round. The weak references do not keep collected objects in memory.
 */
namespace Hexhold.App;

/// <summary>Ends objects that must not outlast the next scene to unload, whichever scene they are in.</summary>
public static class ObjectHideFlags
{
    private const int DontSaveInEditor = 4;
    private const int DontSaveInBuild = 16;

    private static readonly List<WeakReference<SceneObject>> _doomed = [];

    public static void SetHideFlagsSafe(SceneObject obj, int flags)
    {
        if ((flags & (DontSaveInEditor | DontSaveInBuild)) != 0)
            DestroyObjectOnSceneUnloaded(obj);
    }

    public static void DestroyObjectOnSceneUnloaded(SceneObject obj)
    {
        // An empty list means that no handler is attached, so each round subscribes once.
        if (_doomed.Count == 0)
            Scenes.Unloaded += OnSceneUnloaded;
        _doomed.Add(new(obj));
    }

    private static void OnSceneUnloaded(string scene)
    {
        Scenes.Unloaded -= OnSceneUnloaded;
        Log.Info("Destroying objects on scene unloaded...");
        DestroyObjects();
    }

    private static void DestroyObjects()
    {
        // Copied and cleared first, so an object added during the destruction joins a new round
        // and leaves this loop undisturbed.
        var references = _doomed.ToArray();
        _doomed.Clear();
        foreach (var reference in references)
        {
            if (!reference.TryGetTarget(out var obj) || !obj.IsAlive())
                continue;
            Log.Info($"\tdestroyed {obj.GetType().Name}: {obj.Name}");
            obj.DestroyNow();
        }
    }
}
