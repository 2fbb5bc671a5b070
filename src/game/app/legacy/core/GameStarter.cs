namespace Hexhold.App;

/// <summary>Opens the first scene from another one, and shows an error object if that fails.</summary>
public sealed class GameStarter : Component
{
    internal SceneObject error = null!;

    public static bool isExecuted { get; private set; }

    protected override void OnStart()
    {
        isExecuted = true;
        error.SetActive(false);
        try
        {
            Scenes.Load(CoreLoader.SceneName);
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
            error.OrNull()?.SetActive(true);
        }
    }
}
