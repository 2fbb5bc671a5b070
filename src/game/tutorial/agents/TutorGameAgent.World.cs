/*
 * Carries out what steps ask for on the world map and answers their questions about progress.
 * Hexes arrive as one XXYY number, which RequireHex resolves or logs as missing. The highlight
 * methods share the marker name set by HexHighlight_Select, and the click check shares two static
 * counts between calls. The SendMessages methods look at the present state of a building or an
 * item and send one message that describes it, so a step can ask again at any time.
 */
namespace Hexhold.Tutoring;

// What steps do on the map and at the screen, and the reports by which they learn how far the realm has come.
public sealed partial class TutorGameAgent
{
    private static int lastInputTouchCount;
    private static int lastMouseClickCount;

    private string? hexHighlightMarkerName;

    public static int GetMouseButtonPressedCount() => Input.MouseHeld ? 1 : 0;

    /// <summary>Makes the tutorial's world units those of the camera that the player looks through.</summary>
    public void AdjustTutorCameraSize()
    {
        // The battle camera comes first, then the popup camera if a popup is open, and the main
        // camera last.
        var source =
            GetBattleManager()?.mainCamera ?? (PopupManager.IsAnyPopupOpen() ? PopupManager.camera : Camera.Main);
        if (source is null)
        {
            Log.Warning($"{NAME}: Can't adjust Tutor camera size. Source camera not found in the scene.");
            return;
        }
        // The tutorial and its screen mask must get the same size, or the mask would be drawn to
        // another scale.
        Tutor.SetCameraSize(source.OrthographicSize);
        TutorScreenMaskRenderer.SetCameraSize(source.OrthographicSize);
    }

    /// <summary>
    /// Takes the counts that the next check compares with, so a finger or button already down when
    /// a step begins isn't taken for a new click.
    /// </summary>
    public void UserClicks_BeginCheck() =>
        (lastInputTouchCount, lastMouseClickCount) = (Input.TouchCount, GetMouseButtonPressedCount());

    /// <summary>Sends the message if a button or a key has gone down since the last check.</summary>
    public void UserClicks_CheckAndSendMessage(string msg)
    {
        // Compares counts and not states: going from one finger to two is a click, while a mouse
        // button held since the last check is 1 against 1 and isn't.
        var hasClicked =
            Input.TouchCount > lastInputTouchCount
            || GetMouseButtonPressedCount() > lastMouseClickCount
            || Input.AnyKeyDown;
        if (hasClicked && string.IsNullOrWhiteSpace(msg))
            Error("Failed to send empty message to Tutor");
        else if (hasClicked)
            Tutor.SendCustomMessage(msg);
        // The present counts become the new baseline, so one long press is reported once.
        UserClicks_BeginCheck();
    }

    /// <summary>
    /// Must come before the other highlight methods, which look the marker up by this name at each
    /// call.
    /// </summary>
    public void HexHighlight_Select(string markerName) => hexHighlightMarkerName = markerName;

    public void HexHighlight_Show(int xxyy) => MoveHighlight(xxyy)?.SetActive(true);

    public void HexHighlight_Hide() => RequireMarked(hexHighlightMarkerName)?.SetActive(false);

    public void HexHighlight_Move(int xxyy) => MoveHighlight(xxyy);

    public void RunHexBattle(int xxyy)
    {
        if (RequireHex(xxyy) is not { } hex)
            return;
        // The battle is fought by the active hero squad that stands on this very hex.
        var hero = GameManager.User.heroSquads.Find(squad => squad.data.isActive && squad.position == hex.position);
        WorldEvents.SceneBattleLoad.Send(hex, hero);
    }

    public void MoveCameraToHex(int xxyy)
    {
        if (RequireHex(xxyy) is { } hex)
            CameraEvents.CameraTargetPoint.Send(hex.Position);
    }

    public void RevealEnemyHex(int xxyy)
    {
        var position = GetPositionFromIntXXYY(xxyy);
        WorldStatic.instance?.RevealEnemyHex(position.X, position.Y);
        // Saved after the reveal, so that the hex is written as the reveal left it.
        SaveHexToStorage(xxyy);
    }

    public void SaveHexToStorage(int xxyy) => RequireHex(xxyy)?.Save();

    public void ClosePopupHUDHexInfo() => PopupManager.ClosePopups<HUDHexInfo>();

    public void ShowPopupChangeName() => PopupManager.ShowPopup<PopupChangeName>().Init(isTutorial: true);

    /// <summary>
    /// Removes the marker component and not the object that carries it; an unknown name is passed
    /// over.
    /// </summary>
    public void DestroyMarkerComponent(string markerName) =>
        MarkerRegistry.GetMarker(markerName)?.MarkedObject.OrNull()?.Destroy();

    /// <summary>Does nothing: battles cost no energy.</summary>
    public void RemoveEnergyPoint() { }

    /// <summary>Reports how far the building on a hex has come.</summary>
    public void SendMessagesForCaravanSteps(int xxyy)
    {
        if (RequireHex(xxyy) is not { } hex)
            return;
        Tutor.SendCustomMessage(
            hex.buildMap switch
            {
                null => "CaravanStep.NoBuilding",
                { status: BuildStatus.Project } project => DescribeSupply(hex, project),
                { status: BuildStatus.Building } => "CaravanStep.ConstructionStarted",
                { status: BuildStatus.Produce, recipe.isActive: true } => "CaravanStep.BuildProducing",
                _ => "CaravanStep.ConstructionFinished",
            }
        );
    }

    /// <summary>Reports where the lesson's item is.</summary>
    public void SendMessagesForCraftSteps() => Tutor.SendCustomMessage(DescribeCraft(GetCraftItemBaseID()));

    public void SendMessageWithMissionState(int missionNumber)
    {
        if (DataManager.GetMission(1, missionNumber) is { } mission)
            Tutor.SendCustomMessage($"Mission.{missionNumber}.{(mission.isWin ? "Win" : "Lose")}");
        else
            Log.Warning($"Can't get mission {missionNumber}");
    }

    /// <summary>
    /// Progress is the number of resources delivered in full; a partly filled one counts as 0. With
    /// three needed and a caravan under way, 0, 1 and 2 delivered give First, Middle and Last
    /// moving. With none under way, 0 means not sent, and 1, 2 and 3 give First, Middle and Last
    /// arrived.
    /// </summary>
    private static string DescribeSupply(Hex hex, BuildMap project)
    {
        var needs = project.buildData.buildLevel.constructionResources;
        var delivered = 0;
        foreach (var need in needs)
            delivered += hex.storeContainer.GetAmount(need.baseID) >= need.amount ? 1 : 0;

        if (IsCaravanBoundFor(hex))
            return delivered == 0 ? "CaravanStep.FirstCaravanMoving"
                : delivered == needs.Count - 1 ? "CaravanStep.LastCaravanMoving"
                : "CaravanStep.MiddleCaravanMoving";
        return delivered == 0 ? "CaravanStep.CaravansNotSent"
            : delivered == 1 ? "CaravanStep.FirstCaravanArrived"
            : delivered == needs.Count ? "CaravanStep.LastCaravanArrived"
            : "CaravanStep.MiddleCaravanArrived";
    }

    /// <summary>
    /// Only a caravan whose current task is a move to this hex counts; one that is heading
    /// elsewhere doesn't.
    /// </summary>
    private static bool IsCaravanBoundFor(Hex hex)
    {
        foreach (var squad in SquadManager.squads)
        {
            if (
                squad is { data.playerID: Owners.Caravan, CurrentTask: { type: SquadTaskType.Move } task }
                && task.hexTarget == hex
            )
                return true;
        }
        return false;
    }

    /// <summary>
    /// Looks where the item can be now, from the hero's equipment to the arsenal and then the
    /// forges, and asks the crafting count last. An equipped item is therefore reported as such
    /// even if another copy lies in the arsenal.
    /// </summary>
    private static string DescribeCraft(int itemID)
    {
        const string NeverCrafted = "CraftStep.ItemNeverCrafted";
        const string EquippedOrSold = "CraftStep.ItemEquippedOrSold";
        if (itemID == 0)
            return NeverCrafted;
        if (Holds(User.CurrentHero!.hero.equipments, itemID))
            return EquippedOrSold;
        if (Holds(WorldStatic.GetArsenalStore(), itemID))
            return "CraftStep.ItemInArsenal";

        foreach (var hex in WorldStatic.GetHexes(MapLayers.Town))
        {
            if (hex is not { buildType: BuildType.Forge, buildMap: { } forge })
                continue;
            // Only the first item in a forge's store is looked at, and a finished item goes before
            // the running recipe.
            if (forge.store is [var first, ..] && first.baseID == itemID)
                return "CraftStep.ItemCraftCompleted";
            if (forge.recipe is { isActive: true } recipe && recipe.itemProduce.baseID == itemID)
                return "CraftStep.ItemCraftingNow";
        }
        // The item is nowhere to be found, so a count above 0 means that it was made once and has
        // since left the player's hands.
        return GameManager.User.GetCraftedItemCount(itemID) == 0 ? NeverCrafted : EquippedOrSold;
    }

    private static bool Holds(List<Item> items, int itemID)
    {
        foreach (var item in items)
        {
            if (item.baseID == itemID)
                return true;
        }
        return false;
    }

    /// <summary>
    /// The last two digits are y, so 1207 is looked up at (12, 7) and 305 at (3, 5). A null result
    /// has already been logged.
    /// </summary>
    private static Hex? RequireHex(int xxyy)
    {
        var position = GetPositionFromIntXXYY(xxyy);
        var hex = WorldStatic.GetHexByPosition(position);
        if (hex is null)
            Error($"Hex not found at ({position.X}, {position.Y})");
        return hex;
    }

    private SceneObject? MoveHighlight(int xxyy)
    {
        // Both the marker and the hex must exist before anything moves. On null, HexHighlight_Show
        // leaves the highlight's visibility as it was.
        if (RequireMarked(hexHighlightMarkerName) is not { } highlight || RequireHex(xxyy) is not { } hex)
            return null;
        highlight.Position = hex.Position;
        return highlight;
    }
}
