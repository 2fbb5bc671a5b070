namespace Hexhold.DevTools;

/// <summary>Runs what a scene does without cheats, such as removing their controls, as soon as it is created.</summary>
public sealed class CheatModeActions : Component
{
    // No build of the game has a cheat mode, so these two are never read.
    internal bool _useForDEBUG;
    internal Action? _actionsForCheatMode;

    internal Action? _actionsForReleaseBuild;

    public static void DestroySceneObject(SceneObject sceneObject) => sceneObject.Destroy();

    protected override void OnCreate() => _actionsForReleaseBuild?.Invoke();
}
