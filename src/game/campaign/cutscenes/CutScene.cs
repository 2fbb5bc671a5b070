namespace Hexhold.Campaigns;

/// <summary>Sits in a cut-scene's scene and ends it. Each cut-scene plays once for an installation.</summary>
public sealed class CutScene : Component
{
    private static Action? onComplete;

    /// <summary>Plays a cut-scene and then goes on; one that was seen, or has no name, goes on at once.</summary>
    public static void PlayCutSceneIfNeeded(string? cutSceneName, Action? onComplete)
    {
        if (cutSceneName.IsNullOrEmpty() || IsCutScenePlayed(cutSceneName))
        {
            onComplete?.Invoke();
            return;
        }
        CutScene.onComplete = onComplete;
        SceneLoader.LoadCutScene(cutSceneName);
    }

    public static bool IsCutScenePlayed(string cutSceneName) => Prefs.HasKey(MakeCutScenePrefVariable(cutSceneName));

    public static string MakeCutScenePrefVariable(string cutSceneName) => cutSceneName + "_CUT_SCENE";

    public void OnCutSceneComplete()
    {
        Prefs.SetInt(MakeCutScenePrefVariable(Scenes.ActiveName), 1);
        SoundManager.StopAllSounds();
        var followUp = onComplete;
        onComplete = null;
        followUp?.Invoke();
    }

    public void Skip() => OnCutSceneComplete();

    protected override void OnCreate() => SoundManager.StopAllSounds();
}
