namespace Hexhold.Tutoring;

/// <summary>Tells the tutorial which scenes are up.</summary>
public static class TutorSceneLoader
{
    public static bool IsActive => Tutor.isTutorActive;

    /// <summary>Loads the scene that the current lesson needs; false when none does.</summary>
    public static bool TryLoadRequiredScene() => false;

    public static void SendMessage_MapIsReady() => Tutor.SendCustomMessage("Tutorial.MapIsReady");

    public static void SendMessage_TownIsReady() => Tutor.SendCustomMessage("Tutorial.TownIsReady");
}
