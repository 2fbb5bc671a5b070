/*
 * Walks through a new player's first building, from looking around to bringing the first wood
 * home. Play runs four stages on one map, each needing the one before: the sawmill placed in
 * Forest is supplied from the home hex, built, left to fill its store and then emptied. Input goes
 * through the pointer, and the results are checked both in the game's data and in the texts on
 * screen.
 */
using static Hexhold.Journeys.MapSteps;

namespace Hexhold.Journeys;

/// <summary>A new player looks around, places a sawmill, supplies it and brings its wood home.</summary>
public sealed class BuildJourney : Journey
{
    public override string Name => "build";

    protected override Action[] Launches => [Play];

    private static void Play()
    {
        StartOnMap();
        Picture("new-game");
        LookAround();
        PlaceSawmill();
        SupplySawmill();
        BringWoodHome();
    }

    private static void LookAround()
    {
        Assert.Equal(MapLayers.Home, MapHexBasis.GetPosition(CameraManager.currentPosition));
        Assert.Equal(BuildType.Town, HexAt(MapLayers.Home).buildType);

        var spot = ScreenPointOf(Meadow);
        // Sets the limit between click and drag: a pointer that slips 4 pixels still selects the
        // hex, while the 5 pixels tried below count as a drag and select nothing.
        Drag(spot, spot + new Vector2(4, 0), frames: 2);
        Assert.Same(HexAt(Meadow), World.HexSelected);
        Picture("hex-selected");
        // A click on the hex already selected clears the selection.
        ClickHex(Meadow);
        Assert.Null(World.HexSelected);
        Assert.False(IsShown("HUDHexInfo"));

        Drag(spot, spot + new Vector2(5, 0), frames: 2);
        Assert.Null(World.HexSelected);
        WaitForCamera();

        // The ground that was grabbed stays under the pointer.
        spot = ScreenPointOf(Meadow);
        var dropped = spot + new Vector2(120, -60);
        Drag(spot, dropped);
        WaitForCamera();
        Assert.InRange(Vector2.Distance(dropped, ScreenPointOf(Meadow)), 0, 15);
        // Undoes the drag, so the following clicks meet the map where it was.
        Drag(dropped, spot);

        var popup = OpenInfo<PopupHexFree>(Meadow);
        WaitSeconds(0.5f);
        // A click on the popup must not reach the map behind it, so the selection has to survive.
        ClickAt(((RectObject)Find("PopupHexFree/Yields")).ScreenRect.Center);
        Assert.Same(HexAt(Meadow), World.HexSelected);
        ClickAt(new Vector2(200, 500));
        WaitUntil(() => !popup.IsAlive(), "a click outside to close the popup");
        Assert.Same(HexAt(Meadow), World.HexSelected);
    }

    private static void PlaceSawmill()
    {
        Click("HUD/Build");
        ChooseBuilding(BuildType.Sawmill);
        // Sorting by row makes the comparison independent of the order in which the sites are
        // found.
        Assert.Equal(
            [SouthForest, Forest],
            FindAll("Areas/Site").Select(site => MapHexBasis.GetPosition(site.Position)).OrderBy(cell => cell.Y)
        );
        Assert.True(IsShown("Board/Allowed"));
        Picture("placement");

        // None of these cells is among the offered sites. Ok is pressed regardless, because a
        // refused spot must ignore it and keep both its building type and the open board.
        foreach (var refused in (Vector2Int[])[MapLayers.Home, Meadow, EnemyForest])
        {
            var before = HexAt(refused).buildType;
            DragBoardTo(refused);
            Assert.True(IsShown("Board/Refused"));
            Click("HUDHexConstruction/Ok");
            Assert.Equal(before, HexAt(refused).buildType);
        }
        Picture("placement-refused");

        DragBoardTo(Forest);
        Click("HUDHexConstruction/Ok");
        Assert.Equal((BuildType.Sawmill, BuildStatus.Project), (HexAt(Forest).buildType, HexAt(Forest).buildStatus));
        Assert.False(IsShown("Board"));
        // The project occupies one of the two builders from the moment it is placed, before any
        // goods arrive; the count returns to 2/2 when the sawmill stands.
        Assert.Equal("1/2", TextOf("HUD/Builders"));
        WaitForCamera();
        Picture("project");
    }

    private static void SupplySawmill()
    {
        var (wood, money) = (InStore(ItemIds.Wood), GameManager.User.money);
        // Goods dropped on a hex without a project must send no caravan and leave the advice in
        // place.
        DragGoods(MapLayers.Home, Meadow);
        Assert.Empty(Caravans);
        Assert.True(IsShown("HUDHexProject/Advice"));

        // The drag is split into press, hover and release so that the amounts can be read while
        // the goods hang from the pointer.
        Press(PlaceOf("HUDHexItems 7_6/Button"));
        HoverHex(Forest);
        Assert.Equal(
            ["30", "100"],
            FindAll("HUDHexMoveItems/Items/Amount").Select(amount => amount.Require<Label>().Text)
        );
        Picture("dragging-goods");
        Release();
        var caravan = Assert.Single(Caravans);
        Assert.Null(caravan.GetInChildren<HeroPennant>());
        Assert.False(IsShown("HUDHexProject/Advice"));
        // The 30 wood and 100 money are deducted on release, with the caravan still on its way,
        // not on arrival.
        Assert.Equal((wood - 30, money - 100), (InStore(ItemIds.Wood), GameManager.User.money));
        Assert.Equal($"{money - 100}", TextOf("HUD/Money"));
        WaitSeconds(0.9f);
        Picture("caravan");

        var sawmill = HexAt(Forest);
        WaitUntil(() => sawmill.buildStatus == BuildStatus.Building, "the construction");
        WaitSeconds(2);
        Assert.True(sawmill.buildMap!.IsBuildingSmokeActive());
        Assert.Equal(Helper.ConvertDateTo_HHMMSS(sawmill.buildMap.timer), TextOf("HUDHexBuilding"));
        Assert.False(IsShown("HUDHexProject"));
        Picture("construction");
        WaitUntil(() => sawmill.buildStatus == BuildStatus.Produce, "the sawmill");
        Assert.Equal("2/2", TextOf("HUD/Builders"));
    }

    private static void BringWoodHome()
    {
        var sawmill = HexAt(Forest);
        // Two hours away are made up on return, which is enough to fill the sawmill's store.
        Minimise(TimeSpan.FromHours(2));
        WaitUntil(() => sawmill.buildStatus == BuildStatus.Overflow, "a full store");
        WaitForMap();
        // Read before the goods are dragged off, since the trip empties the store. The Town must
        // then gain exactly this amount.
        var made = sawmill.buildMap!.storeAmount;
        Assert.Equal($"{made}", TextOf("HUDHexItems 6_7/Store"));
        Assert.True(IsShown("Root Items/Pile"));
        Picture("full");

        var wood = InStore(ItemIds.Wood);
        DragGoods(Forest, MapLayers.Home);
        WaitUntil(() => InStore(ItemIds.Wood) == wood + made, "the wood in the Town");
        Assert.Equal(BuildStatus.Produce, sawmill.buildStatus);
    }

    /// <summary>
    /// Moves the building board without confirming, so the caller can check whether the spot is
    /// allowed before pressing Ok.
    /// </summary>
    private static void DragBoardTo(Vector2Int cell)
    {
        Press(PlaceOf("HUDHexConstruction/Move"));
        HoverHex(cell);
        Release();
    }
}
