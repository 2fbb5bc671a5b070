/*
 * Keeps the restrictions that lessons put on the player. Steps call the instance methods, which
 * set static fields, and the game asks the static methods, which weigh those fields, mostly
 * against IsFreePlay. A gate stays as it was set until another call changes it, so a step that
 * shuts one needs a later step to open it. The craft item and the rule about spent units are kept
 * in Prefs instead. Targeting has a general ban and one permitted building for each end, while
 * hexes go through a filter with a position.
 */
namespace Hexhold.Tutoring;

/// <summary>
/// The steps' hands in the game. This file holds the gates: what steps shut and the game asks about. They are shared by
/// all agents, outlast scenes and are not saved. The map's gates answer also outside the tutorial; their callers test
/// for it.
/// </summary>
public sealed partial class TutorGameAgent : Component, IRaycastFilter, IBattleEventListener
{
    public const string NAME = nameof(TutorGameAgent);

    private const string CraftItemKey = "Tutorial.CraftItemID";
    private const string IgnoreSpentUnitsKey = "Tutorial.atsuib";

    /// <summary>
    /// Worded as a permission where its neighbours are bans, so it has to start as true for the
    /// gate to start open.
    /// </summary>
    private static bool isEnabledProducingOfUnitsAndResources = true;
    private static bool isTargetingForbidden;
    /// <summary>
    /// Null, or a building that is no longer alive, means no restriction on this end.
    /// </summary>
    private static BuildingPresenterProxy? allowedTargetingFromBuilding;
    private static BuildingPresenterProxy? allowedTargetingToBuilding;
    private static bool isBuildingMenuForbidden;
    private static bool isPlayerPointsLocked;
    /// <summary>
    /// None means that every town building may be clicked.
    /// </summary>
    private static BuildType allowedToClickOneTownBuilding;
    private static bool isForbiddenMapMoveAndZoom;
    private static bool isForbiddenMapObjectSelection;
    private static HexFilter clickableHexFilter;
    private static HexFilter targetHexFilter;
    /// <summary>
    /// Has a meaning only while its filter is AllowOneHex; other filters leave the old value here
    /// unread.
    /// </summary>
    private static Vector2Int clickableHexPosition;
    private static Vector2Int targetHexPosition;

    public enum HexFilter
    {
        ForbidAllHexes = -1,
        /// <summary>
        /// Zero, so a filter that no step has set lets every hex through.
        /// </summary>
        AllowAllHexes = 0,
        AllowOneHex = 1,
    }

    /// <summary>The lesson's recipe may be crafted without owning its materials.</summary>
    public static bool isAllowedCraftWithFakeResources { get; private set; }

    /// <summary>Set while the materials of that recipe are being drawn.</summary>
    public static bool isFakeResourcesForCraft { get; set; }

    private static bool IsFreePlay => !Tutor.isTutorActive;

    /// <summary>A hex written as one number: 1207 is (12, 7).</summary>
    public static Vector2Int GetPositionFromIntXXYY(int xxyy) => new(xxyy / 100, xxyy % 100);

    /// <summary>
    /// Makes no test for free play itself; the decision is left to Tutor.
    /// </summary>
    public static bool IsRaycastLocationValid(Vector2 screenPoint, Camera? camera) =>
        Tutor.IsRaycastAllowed(screenPoint, camera);

    public static bool IsEnabledProducingOfUnitsAndResources() => isEnabledProducingOfUnitsAndResources || IsFreePlay;

    /// <summary>
    /// During the tutorial both conditions must hold: no general ban, and this building is the
    /// permitted one or none has been named.
    /// </summary>
    public static bool IsAllowedTargetingFromBuilding(BuildingPresenterProxy? building) =>
        IsFreePlay || (!isTargetingForbidden && IsAllowedTargeting(allowedTargetingFromBuilding, building));

    public static bool IsAllowedTargetingToBuilding(BuildingPresenterProxy? building) =>
        IsFreePlay || (!isTargetingForbidden && IsAllowedTargeting(allowedTargetingToBuilding, building));

    /// <summary>
    /// If the permitted building is destroyed during the lesson, the restriction falls away, so the
    /// player isn't left without any building to target from or to.
    /// </summary>
    public static bool IsAllowedTargeting(
        BuildingPresenterProxy? allowedBuilding,
        BuildingPresenterProxy? checkedBuilding
    ) => !allowedBuilding.IsAlive() || allowedBuilding == checkedBuilding;

    /// <summary>
    /// Null stands for a bare point. It can't equal a living building, so naming a permitted
    /// building for either end also stops units from being sent to points.
    /// </summary>
    public static bool IsAllowedToSendUnitsToPoint() =>
        IsAllowedTargetingFromBuilding(null) && IsAllowedTargetingToBuilding(null);

    public static bool IsAllowedBuildingMenu() => !isBuildingMenuForbidden || IsFreePlay;

    public static bool IsPlayerPointsLockedForCurrentBattle() => isPlayerPointsLocked && !IsFreePlay;

    public static bool CanIgnoreUnitsSpentInBattle() => Prefs.GetInt(IgnoreSpentUnitsKey, 0) == 1;

    public static bool CanClickTownBuilding(BuildType buildType) =>
        IsFreePlay || allowedToClickOneTownBuilding == BuildType.None || allowedToClickOneTownBuilding == buildType;

    /// <summary>
    /// Answers without regard to free play, so a ban left by a step still shows here after the
    /// tutorial has ended.
    /// </summary>
    public static bool IsEnabledMapMoveAndZoom() => !isForbiddenMapMoveAndZoom;

    public static bool IsEnabledMapObjectSelection() => !isForbiddenMapObjectSelection;

    /// <summary>
    /// The point is first turned into hex coordinates, since the filter compares whole positions.
    /// </summary>
    public static bool IsClickableHex(Vector3 worldPoint) =>
        Passes(clickableHexFilter, clickableHexPosition, WorldStatic.GetPosition(worldPoint));

    /// <summary>Whether a lesson lets the player click this hex and no other.</summary>
    public static bool IsAllowedOneClickableHex(Vector2Int position) =>
        clickableHexFilter == HexFilter.AllowOneHex && clickableHexPosition == position;

    public static bool IsAllowedTargetHex(Vector2Int position) => Passes(targetHexFilter, targetHexPosition, position);

    /// <summary>The item that a lesson asks the player to craft; 0 for none.</summary>
    public static int GetCraftItemBaseID() => Prefs.GetInt(CraftItemKey, 0);

    /// <summary>Puts the materials of the lesson's recipe into the store, for the crafting to find.</summary>
    public static void GiveResources(List<Item>? items)
    {
        // OfType skips null entries, and a null list counts as empty.
        foreach (var item in items?.OfType<Item>() ?? [])
            GlobalStoreController.PutItem(item.baseID, item.amount);
    }

    public void EnableProducingOfUnitsAndResources(bool enable) => isEnabledProducingOfUnitsAndResources = enable;

    /// <summary>
    /// When the marker or its building can't be found, null is stored: an earlier choice is
    /// dropped, but a general ban stays in force.
    /// </summary>
    public void AllowTargetingFromBuilding(string markerName) =>
        allowedTargetingFromBuilding = OpenTargeting(markerName, nameof(AllowTargetingFromBuilding));

    public void AllowTargetingToBuilding(string markerName) =>
        allowedTargetingToBuilding = OpenTargeting(markerName, nameof(AllowTargetingToBuilding));

    /// <summary>
    /// Clears the ban and both permitted buildings; lifting the ban alone would leave an earlier
    /// choice in force.
    /// </summary>
    public void AllowTargetingForAllBuildings() =>
        (allowedTargetingFromBuilding, allowedTargetingToBuilding, isTargetingForbidden) = (null, null, false);

    /// <summary>
    /// Keeps the permitted buildings. If a later step names a new source, the ban goes and the old
    /// target still applies.
    /// </summary>
    public void ForbidTargetingForAllBuildings() => isTargetingForbidden = true;

    public void AllowBuildingMenu(bool allow) => isBuildingMenuForbidden = !allow;

    public void LockPlayerPointsInBattle(bool isLocked) => isPlayerPointsLocked = isLocked;

    public void IgnoreUnitsSpentInBattle(bool ignore) => SavePreference(IgnoreSpentUnitsKey, ignore ? 1 : 0);

    /// <summary>
    /// Sets the whole town at once and drops any exception for a single building, so
    /// AllowToClickOneTownBuilding has to be called after it. If the town isn't found, nothing
    /// changes.
    /// </summary>
    public void EnableUserInputInTown(bool enable)
    {
        if (FindTown() is not { } town)
            return;
        (town.isUserInputEnabled, town.allowClicksWhenInputDisabled) = (enable, false);
        allowedToClickOneTownBuilding = BuildType.None;
    }

    /// <summary>
    /// Works in two halves: the town is told to let clicks through although its input is off, and
    /// CanClickTownBuilding then turns away the other types. None withdraws the exception.
    /// </summary>
    public void AllowToClickOneTownBuilding(BuildType buildType)
    {
        if (FindTown() is not { } town)
            return;
        allowedToClickOneTownBuilding = buildType;
        town.allowClicksWhenInputDisabled = buildType != BuildType.None;
    }

    /// <summary>
    /// Lifts only the limit to one type; the town's own input settings stay as they are.
    /// </summary>
    public void AllowToClickAllTownBuildings() => allowedToClickOneTownBuilding = BuildType.None;

    public void EnableMapMoveAndZoom(bool enable) => isForbiddenMapMoveAndZoom = !enable;

    public void EnableMapObjectSelection(bool enable) => isForbiddenMapObjectSelection = !enable;

    /// <summary>
    /// Sets four gates together: movement, selection and both hex filters. A step that wants one
    /// hex open must call this first, because it overwrites the filters.
    /// </summary>
    public void EnableUserInputOnMap(bool enable)
    {
        isForbiddenMapMoveAndZoom = isForbiddenMapObjectSelection = !enable;
        clickableHexFilter = targetHexFilter = enable ? HexFilter.AllowAllHexes : HexFilter.ForbidAllHexes;
    }

    /// <summary>
    /// The filter is set before the highlight is hidden, so the hexes are shut even if the
    /// highlight's marker is missing.
    /// </summary>
    public void ClickableHex_ForbidAll_HideHighlight()
    {
        clickableHexFilter = HexFilter.ForbidAllHexes;
        HexHighlight_Hide();
    }

    public void ClickableHex_AllowAll_HideHighlight()
    {
        clickableHexFilter = HexFilter.AllowAllHexes;
        HexHighlight_Hide();
    }

    /// <summary>
    /// Filter and position are set together, so that the filter never lets through the hex of an
    /// earlier step.
    /// </summary>
    public void ClickableHex_AllowOneXXYY(int xxyy) =>
        (clickableHexFilter, clickableHexPosition) = (HexFilter.AllowOneHex, GetPositionFromIntXXYY(xxyy));

    public void ClickableHex_AllowOneXXYY_ShowHighlight(int xxyy)
    {
        ClickableHex_AllowOneXXYY(xxyy);
        HexHighlight_Show(xxyy);
    }

    public void TargetHex_ForbidAll() => targetHexFilter = HexFilter.ForbidAllHexes;

    public void TargetHex_AllowAll() => targetHexFilter = HexFilter.AllowAllHexes;

    public void TargetHex_AllowOneXXYY(int xxyy) =>
        (targetHexFilter, targetHexPosition) = (HexFilter.AllowOneHex, GetPositionFromIntXXYY(xxyy));

    /// <summary>
    /// Kept in Prefs, so the lesson still knows its item after a restart; 0 clears it.
    /// </summary>
    public void SetCraftItemBaseID(int baseID) => SavePreference(CraftItemKey, baseID);

    /// <summary>
    /// The flag is read as it stands, with no test for a running tutorial, so it has to be set back
    /// to false once the lesson is done.
    /// </summary>
    public void AllowCraftWithFakeResources(bool allow) => isAllowedCraftWithFakeResources = allow;

    /// <summary>
    /// Called when EnableRaycastFilterForReactiveInput has set this agent as the filter of the
    /// battle's input.
    /// </summary>
    bool IRaycastFilter.Accepts(Vector2 screenPoint, Camera? camera) => IsRaycastLocationValid(screenPoint, camera);

    private static void Error(string text) => Log.Error($"{NAME}: {text}");

    /// <summary>
    /// ForbidAllHexes matches neither case, so it refuses every position, including the one last
    /// allowed.
    /// </summary>
    private static bool Passes(HexFilter filter, Vector2Int allowed, Vector2Int position) =>
        filter == HexFilter.AllowAllHexes || (filter == HexFilter.AllowOneHex && allowed == position);

    /// <summary>
    /// Saves at once, so the value doesn't depend on a later save.
    /// </summary>
    private static void SavePreference(string key, int value)
    {
        Prefs.SetInt(key, value);
        Prefs.Save();
    }

    /// <summary>The marked building; finding it lifts the ban on all targeting.</summary>
    private static BuildingPresenterProxy? OpenTargeting(string markerName, string operation)
    {
        // The marker may sit on a child object, so the building is looked for among its parents.
        var marked = TutorHelper.FindMarked(markerName);
        var building = marked?.GetInParent<BuildingPresenterProxy>();
        if (marked is null)
            Error($"Can't {operation}: marked object not found: {markerName}");
        else if (building is null)
            Error($"Can't {operation}: BuildingPresenter not found for marker: {markerName}");
        else
            isTargetingForbidden = false;
        return building;
    }

    /// <summary>
    /// The town is found by a marker that bears the name of its class. RequireMarked logs a missing
    /// marker itself, so only a missing component is reported here.
    /// </summary>
    private static TownSceneContext? FindTown()
    {
        var marked = RequireMarked(nameof(TownSceneContext));
        var town = marked?.Get<TownSceneContext>();
        if (marked is not null && town is null)
            Error("TownSceneContext not found");
        return town;
    }

    /// <summary>
    /// A null result has already been logged, so callers only need to skip their work.
    /// </summary>
    private static SceneObject? RequireMarked(string? markerName)
    {
        var marked = TutorHelper.FindMarked(markerName);
        if (marked is null)
            Error($"Marker not found: {markerName}");
        return marked;
    }
}
