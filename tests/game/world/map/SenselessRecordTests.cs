/*
 * Checks how the game starts from hex records that parse but make no sense. Each damaging test
 * writes such a record through the storage or the live hex, then calls StartTwiceWithOneCopyKept,
 * which relaunches from copies of the files. What the world holds afterwards shows whether the
 * record was replaced, dropped or repaired.
 */
namespace Hexhold.Tests.WorldMap;

/// <summary>Saved records that are valid JSON and still cannot be played on with.</summary>
public sealed class SenselessRecordTests : WorldTest
{
    private static HexMapProgressStorage Storage => DataManager.HexMapStorage;

    /// <summary>
    /// The text both selects the damage and names the error that the log must contain.
    /// </summary>
    [Theory]
    [InlineData("unknown terrain")]
    [InlineData("unknown owner")]
    [InlineData("cannot be built again")]
    public void TheHomeHexGivesWayToItsDefault(string fault)
    {
        ExpectError(fault);
        var terrain = HexAt(Home).data.type;
        var record = HexAt(Home).data.Clone();
        if (fault == "unknown terrain")
            record.type = (HexType)777;
        else if (fault == "unknown owner")
            record.playerID = 5;
        else
            record.buildData = new BuildData(BuildType.Sawmill, 1);
        Storage.SaveHexData(record, MapLayers.World);

        StartTwiceWithOneCopyKept();

        Assert.Equal(
            (terrain, Owners.Human, BuildType.Town),
            (HexAt(Home).data.type, HexAt(Home).data.playerID, HexAt(Home).buildType)
        );
    }

    [Fact]
    public void ABadHexOutsideTheStartingLandIsDropped()
    {
        ExpectError("unknown terrain");
        // Cell (20, 20) is not part of the starting land, so there is no default to fall back on.
        Storage.SaveHexData(new HexData(20, 20, (HexType)777, Owners.Human), MapLayers.World);

        StartTwiceWithOneCopyKept();

        Assert.Null(HexAt(new Vector2Int(20, 20)));
    }

    [Fact]
    public void AStartingBuildingAddedLaterDoesNotCondemnAnOlderHex()
    {
        var start = DataManager.DataSettings.userDefault.hexMaps.Find(map => map.index == MapLayers.World)!.hexs;
        var fresh = HexAt(Forest).data.Clone();
        fresh.buildData = new BuildData(BuildType.Sawmill, 1);
        // Placed first, so a search from the front meets this entry before an existing one for the
        // same cell.
        start.Insert(0, fresh);
        var loaded = Storage.LoadHexData(Forest.X, Forest.Y, MapLayers.World);
        // Taken out before the assertion, so that a failure does not leave the extra hex in the
        // settings.
        start.Remove(fresh);
        Assert.NotNull(loaded);
    }

    [Fact]
    public void AnUnknownItemDoesNotTakeTheRestOfItsStoreWithIt()
    {
        GlobalStoreController.PutItem(ItemIds.Wood, 7);
        var wood = InStock(ItemIds.Wood);
        var store = WorldStatic.GetTownHex(BuildType.Store)!;
        store.data.buildData!.store.Add(new ItemData { baseID = 4242, amount = 1 });
        store.Save();

        StartTwiceWithOneCopyKept();

        Assert.Equal(wood, InStock(ItemIds.Wood));
    }

    /// <summary>
    /// The second launch must find nothing to complain about. KillAndLaunch copies the damaged file
    /// along with the rest, so another complaint would leave two of them.
    /// </summary>
    private void StartTwiceWithOneCopyKept()
    {
        ExpectError("Damaged file set aside");
        KillAndLaunch();
        KillAndLaunch();
        Assert.Single(
            Directory.GetFiles(Application.DataDirectory, $"{HexMapProgressStorage.PAGE_FILE_NAME}.damaged*")
        );
    }
}
