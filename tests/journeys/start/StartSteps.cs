using static Hexhold.Workbench.Hands;

namespace Hexhold.Journeys;

/// <summary>Steps that the journeys of start-up share.</summary>
public static class StartSteps
{
    public static ProfileModel Profile => CoreManager.Instance.ServerManager.ProfileController.Model;

    /// <summary>Waits out the login and, if the game says that it goes on from the spare copy, accepts that.</summary>
    public static bool AcknowledgeSpareCopy()
    {
        WaitUntil(() => SceneLoader.currentSceneType != SceneType.None || IsShown("PopupNoInternet"), "the login");
        if (!IsShown("PopupNoInternet"))
            return false;
        Assert.Equal(Texts.Get("Popup.SpareCopy"), TextOf("PopupNoInternet/Message"));
        WaitSeconds(0.5f);
        Picture("spare-copy");
        Click("PopupNoInternet/Ok");
        return true;
    }
}
