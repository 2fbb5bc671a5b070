namespace Hexhold.Tutoring;

/// <summary>The gates through which lessons hold the player back. Outside a lesson they all stand open.</summary>
public static class TutorGameAgent
{
    public static bool isAllowedCraftWithFakeResources { get; set; }
    public static bool isFakeResourcesForCraft { get; set; }

    private static bool IsFreePlay => !Tutor.isTutorActive;

    public static bool CanIgnoreUnitsSpentInBattle() => Prefs.GetInt("Tutorial.atsuib", 0) == 1;

    public static bool IsPlayerPointsLockedForCurrentBattle() => !IsFreePlay;

    public static bool IsEnabledProducingOfUnitsAndResources() => IsFreePlay;

    public static bool IsRaycastLocationValid(Vector2 screenPosition, Camera? camera) => IsFreePlay || camera is null;

    public static bool IsAllowedBuildingMenu() => IsFreePlay;

    public static bool IsAllowedTargetingFromBuilding(BuildingPresenterProxy? building) => IsFreePlay;

    public static bool IsAllowedTargetingToBuilding(BuildingPresenterProxy? building) => IsFreePlay;

    public static bool IsAllowedToSendUnitsToPoint() => IsFreePlay;

    public static void OnTargetingStarted() => Tutor.SendCustomMessage("TargetingStarted");

    public static void OnTargetingCancelled() => Tutor.SendCustomMessage("TargetingCancelled");

    public static void OnTargetingCompleted() => Tutor.SendCustomMessage("TargetingCompleted");

    public static bool IsClickableHex(Vector3 worldPoint) => IsFreePlay;

    public static bool IsAllowedTargetHex(Vector2Int position) => IsFreePlay;

    /// <summary>Whether a lesson lets the player click this hex and no other.</summary>
    public static bool IsAllowedOneClickableHex(int x, int y) => false;

    public static bool IsEnabledMapMoveAndZoom() => IsFreePlay;

    public static bool IsEnabledMapObjectSelection() => IsFreePlay;

    /// <summary>The item that a lesson asks the player to craft; 0 for none.</summary>
    /// <summary>Puts the inputs of the tutorial's recipe into the store.</summary>
    public static void GiveResources(List<Item> items) =>
        items.ForEach(item => GlobalStoreController.PutItem(item.baseID, item.amount));

    public static int GetCraftItemBaseID() => 0;
}
