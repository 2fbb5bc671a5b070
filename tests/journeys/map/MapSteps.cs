using static Hexhold.Workbench.Hands;

namespace Hexhold.Journeys;

/// <summary>What a player does on the world map and in the town, and shortcuts to a later stage of the game.</summary>
public static class MapSteps
{
    /// <summary>Free hexes beside the Town at the start of a game.</summary>
    public static readonly Vector2Int Forest = new(6, 7),
        Hills = new(7, 7),
        Meadow = new(8, 6),
        WestMeadow = new(6, 6),
        Barrens = new(6, 5),
        SouthForest = new(7, 5);

    /// <summary>An enemy forest that borders the starting land.</summary>
    public static readonly Vector2Int EnemyForest = new(9, 6);

    public static Camera MapCamera => Scenes.Find<CameraManager>()!.GetInChildren<Camera>(includeInactive: true)!;

    public static Hex HexAt(Vector2Int cell) => WorldStatic.GetHexMap(MapLayers.World)!.GetHex(cell)!;

    public static int InStore(int itemID) => GlobalStoreController.GetItem(itemID)?.amount ?? 0;

    public static IEnumerable<Squad> Caravans => WorldStatic.instance!.squadManager.GetSquadsForPlayer(Owners.Caravan);

    /// <summary>Starts the game without the introduction and waits until the map can be played.</summary>
    public static void StartOnMap()
    {
        Prefs.SetInt(CutScene.MakeCutScenePrefVariable("Introduction"), 1);
        StartGame();
        WaitForMap();
    }

    public static void WaitForMap()
    {
        WaitUntil(
            () => WorldStatic.instance is { isInitialized: true } && !SceneLoader.IsActiveSplachScreen(),
            "the map",
            120
        );
        WaitForCamera();
    }

    /// <summary>Waits until the map has stopped moving on the screen.</summary>
    public static void WaitForCamera()
    {
        var before = new Vector3(float.MaxValue);
        WaitUntil(
            () =>
            {
                var moved = Vector3.Distance(before, before = MapCamera.Position);
                return moved < 0.01f;
            },
            "the camera to rest"
        );
    }

    public static Vector2 ScreenPointOf(Vector3 point) => MapCamera.WorldToScreenPoint(point).XY;

    /// <summary>The middle of a hex on the screen.</summary>
    public static Vector2 ScreenPointOf(Vector2Int cell) => ScreenPointOf(MapHexBasis.GetPosition(cell));

    /// <summary>Clicks a spot of the hex that no overlay and no hero covers.</summary>
    public static void ClickHex(Vector2Int cell)
    {
        WaitForCamera();
        Vector3[] offsets =
        [
            Vector3.Zero,
            new(-3, 0, 0),
            new(3, 0, 2),
            new(-3, 0, -3),
            new(0, 0, 3),
            new(-4, 0, 3),
            new(4, 0, -3),
        ];
        var spots = offsets.Select(offset => ScreenPointOf(MapHexBasis.GetPosition(cell) + offset));
        ClickAt(
            spots.First(spot =>
                Pointer.Raycast(spot) is null && !Physics.Raycast(MapCamera.ScreenPointToRay(spot), out _, 1)
            )
        );
    }

    /// <summary>Selects a hex, whether or not it is selected already.</summary>
    public static void SelectHex(Vector2Int cell)
    {
        if (World.HexSelected == HexAt(cell) && HexAt(cell).IsBelongToHuman())
            ClickHex(cell);
        ClickHex(cell);
    }

    /// <summary>Opens the popup of an own hex through its info button.</summary>
    public static T OpenInfo<T>(Vector2Int cell)
        where T : PopupBase
    {
        SelectHex(cell);
        Click("HUDHexInfo/Info");
        return WaitFor<T>();
    }

    /// <summary>Closes a popup with its cross, or another of its buttons, and waits until it is gone.</summary>
    public static void Dismiss(PopupBase popup, string button = "Close")
    {
        Click($"{popup.Name}/{button}");
        WaitUntil(() => !popup.IsAlive(), $"{popup.Name} to close");
    }

    /// <summary>Picks a building from the open list, unlocking it first if need be.</summary>
    public static void ChooseBuilding(BuildType type)
    {
        var definition = DataManager.GetBuildBase(type)!;
        Click($"PopupBuildingList/{definition.group}");
        if (!GameManager.User.BuildUnlockable(definition.ID))
            ScrollAndClick($"PopupBuildingList/{type}/Unlock");
        ScrollAndClick($"PopupBuildingList/{type}");
        WaitUntil(() => !IsShown("PopupBuildingList"), "the list to close");
        WaitForCamera();
    }

    public static void PlaceProject(BuildType type, Vector2Int cell)
    {
        SelectHex(cell);
        Click("HUDHexInfo/Build");
        ChooseBuilding(type);
        Click("HUDHexConstruction/Ok");
    }

    public static void OrderUpgrade(Vector2Int cell)
    {
        SelectHex(cell);
        Click("HUDHexInfo/Upgrade");
        Click("PopupBuildUpgrade/Upgrade");
        WaitSeconds(1);
    }

    /// <summary>Unlocks a building of the town, or orders its next level.</summary>
    public static void OrderInTown(BuildType type)
    {
        ClickTownBuilding(type);
        if (WorldStatic.GetTownBuild(type)!.level == 0)
            Click("PopupTownBuildLock/Unlock");
        else
        {
            Click("PopupTownBuild/Upgrade");
            Click("PopupBuildUpgrade/Upgrade");
        }
        WaitSeconds(1);
    }

    /// <summary>Drags the bubble over one hex onto another.</summary>
    public static void DragGoods(Vector2Int from, Vector2Int to)
    {
        PickUpGoods(from);
        HoverHex(to);
        Release();
    }

    /// <summary>The same over any distance: the map slides on while the goods are held near the edge of the screen.</summary>
    public static void SendGoods(Vector2Int from, Vector2Int to)
    {
        var (inReach, atTheEdge) = (new Vector2(160), new Vector2(40));
        ConquestSteps.LookAt(from);

        // A store that is nearly empty shows its bubble only while its hex is selected.
        if (!IsShown(BubbleOver(from)))
            SelectHex(from);
        PickUpGoods(from);
        for (var moves = 0; Inside(inReach) != ScreenPointOf(to); moves++)
        {
            Assert.True(moves < 200, $"The map does not slide to {to}.");
            MoveTo(Inside(atTheEdge), frames: 6);
        }
        HoverHex(to);
        Release();

        Vector2 Inside(Vector2 margin) => Vector2.Clamp(ScreenPointOf(to), margin, Screen.Size - margin);
    }

    /// <summary>Moves the pressed mouse onto a hex, following it while the map slides.</summary>
    public static void HoverHex(Vector2Int cell)
    {
        for (var i = 0; i < 3; i++)
            MoveTo(ScreenPointOf(cell), frames: 4);
    }

    /// <summary>Places a building, supplies it from the Town and waits until it stands.</summary>
    public static void Build(BuildType type, Vector2Int cell)
    {
        PlaceProject(type, cell);
        DragGoods(MapLayers.Home, cell);
        WaitUntil(() => HexAt(cell).buildStatus is BuildStatus.Idle or BuildStatus.Produce, $"the {type}", 180);
    }

    public static void GoToTown() => Switch("HUD/Town");

    public static void GoToMap()
    {
        Switch("HUD/Map");
        WaitForCamera();
    }

    public static void ClickTownBuilding(BuildType type)
    {
        var camera = TownSceneContext.instance!.townCamera;
        ClickAt(camera.WorldToScreenPoint(TownPlots.Positions[type].ToVector3() + Vector3.UnitY).XY);
    }

    /// <summary>A shortcut: a building stands on the hex at once, for free.</summary>
    public static Hex Raise(BuildType type, Vector2Int cell, int level = 1)
    {
        var hex = BeginConstruction(type, cell, level);
        hex.buildMap!.timer = 0;
        WaitUntil(() => hex.buildStatus != BuildStatus.Building, $"the {type}");
        return hex;
    }

    /// <summary>A shortcut: a construction begins on the hex at once, for free.</summary>
    public static Hex BeginConstruction(BuildType type, Vector2Int cell, int level = 1)
    {
        var hex = HexAt(cell);
        hex.SetProject(type, level);
        hex.PutItems(hex.buildMap!.GetProjectResources());
        WaitUntil(() => hex.buildStatus == BuildStatus.Building, $"work on the {type}");
        return hex;
    }

    /// <summary>A shortcut: the player holds every passable hex in sight.</summary>
    public static void AnnexVisibleLand()
    {
        foreach (var hex in WorldStatic.GetHexes(MapLayers.World).Where(hex => !hex.data.isImpassable))
            hex.data.playerID = Owners.Human;
    }

    private static string BubbleOver(Vector2Int cell) => $"HUDHexItems {cell.X}_{cell.Y}/Button";

    private static void PickUpGoods(Vector2Int cell)
    {
        WaitForCamera();
        Press(PlaceOf(BubbleOver(cell)));
        MoveTo(Input.MousePosition + new Vector2(0, 130), frames: 4);
    }

    private static void Switch(string button)
    {
        Click(button);
        WaitUntil(
            () => !Scenes.Find<HUDCanvas>()!.IsSwitching && !SceneLoader.IsActiveSplachScreen(),
            "the other view"
        );
        WaitSeconds(0.6f);
    }
}
