using static Hexhold.Workbench.Hands;

namespace Hexhold.Journeys;

/// <summary>Steps that the journeys of start-up share.</summary>
public static class StartSteps
{
    public static ProfileModel Profile => CoreManager.Instance.ServerManager.ProfileController.Model;

    /// <summary>Waits out the login and accepts what the game then says of the saves, if anything.</summary>
    /// <returns>What the game goes on from.</returns>
    public static SaveCondition AcknowledgeSaves()
    {
        WaitUntil(() => SceneLoader.currentSceneType != SceneType.None || IsShown("PopupNoInternet"), "the login");
        if (!IsShown("PopupNoInternet"))
            return SaveCondition.Sound;
        Assert.Equal(Texts.Get($"Popup.Saves.{SaveVault.Condition}.Title"), TextOf("PopupNoInternet/Ribbon"));
        WaitSeconds(0.5f);
        Picture($"saves-{SaveVault.Condition}");
        Click("PopupNoInternet/Ok");
        return SaveVault.Condition;
    }
}
