/*
 * Builds the shared interface and a scene camera before each derived test runs, and offers helpers
 * for making canvases and clicking named objects.
 */
namespace Hexhold.Tests.UI;

/// <summary>A core object with the shared interface on it, and a scene camera below.</summary>
public abstract class UiTest : EngineTest
{
    protected UiTest()
    {
        SceneCamera = SceneObject.Create("SceneCamera").Add<Camera>();
        var core = new SceneObject("Core");
        (Manager, var loading) = UiRoot.Build(core);
        core.SetParent(SceneObject.Create("Root"));
        loading.Init();
        // Both groups start at full volume, so the source volumes that tests expect do not depend
        // on a setting left from before.
        SoundManager.SetSoundGroupVolume(SoundGroups.MUSIC, 1f);
        SoundManager.SetSoundGroupVolume(SoundGroups.SFX, 1f);
    }

    protected PopupManager Manager { get; }
    protected Camera SceneCamera { get; }

    protected static RectObject NewCanvas()
    {
        var canvas = Canvas.Build("Canvas").Rect;
        canvas.SetParent(SceneObject.Create("Screen"));
        return canvas;
    }

    protected static void Click(Component root, string name) =>
        Click(((RectObject)root.Object.FindDeep(name)!).ScreenRect.Center);
}
