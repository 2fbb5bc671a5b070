namespace Hexhold.App;

/// <summary>Ends objects that must not outlast the next scene to unload, whichever scene they are in.</summary>
public static class ObjectHideFlags
{
    private const int DontSaveInEditor = 4;
    private const int DontSaveInBuild = 16;

    public static void SetHideFlagsSafe(SceneObject obj, int flags)
    {
        if ((flags & (DontSaveInEditor | DontSaveInBuild)) != 0)
            DestroyObjectOnSceneUnloaded(obj);
    }

    public static void DestroyObjectOnSceneUnloaded(SceneObject obj)
    {
        Scenes.Unloaded += OnSceneUnloaded;

        void OnSceneUnloaded(string scene)
        {
            Scenes.Unloaded -= OnSceneUnloaded;
            obj.OrNull()?.DestroyNow();
        }
    }
}
