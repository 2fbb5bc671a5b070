/*
 * Covers the older way of saving, in which progress is JSON text in keyed records and user data
 * sits in preferences. Every test runs in a started game, because the constructor calls `Start`.
 * `Record` builds a record from JSON, and `SentAndReceived` passes it through export and import as
 * a trip to the server would. The tests then look at local text, loaded objects, corrected timers
 * or the popup that offers a choice of progress.
 */
namespace Hexhold.Tests.Storage;

public sealed class EarlierSaveSchemeTests : Backend.StartedGameTest
{
    public EarlierSaveSchemeTests() => Start();

    [Fact]
    public void EmptySlotsAreSkippedAndAFilledOneIsSavedAsAnEmptyObject()
    {
        CoreManager.Instance.GameManager.UserDataSave();
        Assert.False(GameDataParser.CheckLocalSave());
        Assert.Equal(("{}", null), (LocalText(SaveKeyType.None), LocalText(SaveKeyType.HeroBag)));

        Progress.Town = Record(SaveKeyType.Town, """{"vip":true}""");
        Assert.True(GameDataParser.CheckLocalSave());
        Assert.Equal("""{"vip":true}""", SentAndReceived(Progress.Town).JsonString);

        Seconds(2.5f);
        // Saving replaces the town's JSON with an empty object, so the VIP flag set above is gone
        // afterwards.
        CoreManager.Instance.GameManager.UserDataSave();
        Assert.Equal("{}", SentAndReceived(Progress.Town).JsonString);
        Assert.Equal(3, Prefs.GetInt("time_in_game"));

        static string? LocalText(SaveKeyType key) => GameDataParser.GetJsonFromLocalSave(key);
    }

    [Fact]
    public void UserDataComesBackOnlyUnderItsVersionAndWhenReadable()
    {
        var page = new MapFilterItems { filterType = FilterType.Materials, list = [0, 0, 0] };
        // Zeros are free places: 7 takes the first, its repeat is ignored, -1 may repeat and fills
        // the other two, and 9 finds no room.
        foreach (var id in (int[])[7, 7, -1, -1, 9])
            GameDataParser.AddItemToList(id, page.list);
        UserDataParser.SaveUserData(3, 41, [DataManager.CreateItem(ItemIds.Wood, 25)!], [page]);

        var loaded = UserDataParser.LoadUserData(3)!;
        Assert.Equal((41, 25), (loaded.lastItemID, loaded.listItems.Single().GetAmount()));
        Assert.Equal([7, -1, -1], loaded.mapFilterItems.Single().list);
        Assert.Null(UserDataParser.LoadUserData(2));
        Prefs.SetString("user", "{broken");
        Assert.Null(UserDataParser.LoadUserData(3));
    }

    /// <summary>
    /// An unreadable stamp counts as no time away, and listeners are still told, with 0.
    /// </summary>
    [Theory]
    [InlineData("2030-01-07T09:00:00.0000000Z", 3595, 5)]
    [InlineData("yesterday", 0, 0)]
    public void CorrectingTimersReportsTheTimeAwayInTheWorldClocksOwnForm(string stored, int away, int secondsAgo)
    {
        Until(() => Time.Now > 5);
        Prefs.SetString("server_time", stored);
        List<int> heard = [];
        AppEvents.CorrectTimers.Subscribe(heard.Add);
        GameDataParser.CorrectTimers();

        Assert.Equal([away], heard);
        Assert.InRange(
            (PlayFabWrapper.ServerDateTime - TimeMachine.LoadServerTime()!.Value).TotalSeconds,
            secondsAgo,
            secondsAgo + 1
        );
    }

    [Fact]
    public void TheChoiceShowsTheCoinsAndVipMarkOfTheServersRecords()
    {
        // The local records set next are empty, so 734 coins and the VIP mark can only have come
        // from the server's list.
        var purse = new ContainerItems_Old { listItems = [DataManager.CreateItem(ItemIds.Money, 734)!] };
        (Progress.HeroProgress, Progress.Town) = (
            Record(SaveKeyType.HeroProgress, "{}"),
            Record(SaveKeyType.Town, "{}")
        );
        List<ProgressHandler> onServer =
        [
            SentAndReceived(Record(SaveKeyType.Town, Lib.ObjectToJson(new GameDataTown { vip = true }))),
            SentAndReceived(Record(SaveKeyType.HeroProgress, Lib.ObjectToJson(new GameDataContainer(purse)))),
        ];

        // The popup must be in the settings list before it can be shown by type.
        PopupManager.instance._popupsSettings.listPopups.Add(PopupProgress.Template);
        var popup = PopupManager.ShowPopup<PopupProgress>();
        Progress.GetChoiceData_Server(
            onServer,
            server => popup.Init(UserDataService.GetChoiceData_Current(), server, null, null)
        );
        Seconds(1);

        Assert.Contains(popup.Object.FindDeep("Server")!.GetAllInChildren<Label>(), label => label.Text == "734");
        // Inactive objects are included so that a hidden icon fails on `IsActive` instead of not
        // being found.
        Assert.True(popup.GetInChildren<UIPlayerVIP>(includeInactive: true)!._iconVIP!.IsActive);
        Assert.Equal((0, 0, false), GameDataParser.GetProgressChoiceValues("[broken", null));
    }

    private static InventoryProgressHandler Record(SaveKeyType key, string json)
    {
        // Defaults go in before the JSON, which would otherwise be overwritten by them.
        var record = new InventoryProgressHandler(key);
        record.Init(key.ToString(), key.ToString()).SetDefault();
        record.JsonString = json;
        return record;
    }

    private static InventoryProgressHandler SentAndReceived(InventoryProgressHandler record)
    {
        // The twin starts empty, so whatever it holds afterwards came through the exported form.
        var twin = record.CreateEmptyClone();
        twin.Import(record.Export());
        return (InventoryProgressHandler)twin;
    }
}
