using static Hexhold.Workbench.Hands;

namespace Hexhold.Journeys;

/// <summary>Steps that the journeys of start-up share.</summary>
public static class StartSteps
{
    public static ProfileModel Profile => CoreManager.Instance.ServerManager.ProfileController.Model;

    public static void WaitForWorld() =>
        WaitUntil(
            () =>
                Scenes.ActiveName == WorldScene.Name
                && SceneLoader.isLoadComplete
                && !SceneLoader.IsActiveSplachScreen(),
            "the world"
        );
}
