namespace Hexhold.Storage;

/// <summary>Links the earlier save scheme, which kept the hero's items and the town as JSON texts, to the progress service.</summary>
public static class GameDataParser
{
    private const string SaveKey = "game_save";
    private const string PlayTimeKey = "time_in_game";
    private const string EmptyJson = "{}";
    private const int NoItem = -1;

    private static readonly SaveKeyType[] InventoryKeys =
    [
        SaveKeyType.HeroProgress,
        SaveKeyType.HeroEquipment,
        SaveKeyType.HeroBag,
        SaveKeyType.HeroAbilities,
        SaveKeyType.Town,
    ];

    private static UserDataService? Service => CoreManager.HasInstance ? CoreManager.Instance.UserData : null;

    public static bool LoadData() => Prefs.GetString(SaveKey) != "";

    /// <summary>The scheme is only read any more.</summary>
    public static void SaveData() { }

    /// <summary>Items and town live in the hex-map storage now, which leaves these records nothing to hold.</summary>
    public static string GetJsonForSave(SaveKeyType key) => EmptyJson;

    /// <summary>The text of an inventory record; null while the service has no such record.</summary>
    public static string? GetJsonFromLocalSave(SaveKeyType key) =>
        InventoryKeys.Contains(key) ? Service?.GetInventory(key)?.JsonString : EmptyJson;

    public static bool CheckLocalSave() => !GetJsonFromLocalSave(SaveKeyType.Town).IsNullOrEmpty();

    public static void LoadExternalGameData() => AppEvents.ExternalGameDataLoaded.Send();

    /// <summary>Writes an id into the first free slot. Only -1 may stand in several.</summary>
    public static void AddItemToList(int itemId, int[] slots)
    {
        if ((itemId == NoItem || !slots.Contains(itemId)) && Array.IndexOf(slots, 0) is >= 0 and var free)
            slots[free] = itemId;
    }

    /// <summary>
    /// Announces the seconds for which the game was closed. It moves the stamp from which the
    /// <see cref="TimeMachine"/> catches up, so a game with a world must never call it.
    /// </summary>
    public static void CorrectTimers()
    {
        var serverTime = PlayFabWrapper.ServerDateTime;
        var delta = 0;
        var startedAt = serverTime;
        if (TimeMachine.LoadServerTime() is { } saved)
        {
            delta = (int)(serverTime - saved).TotalSeconds - (int)Time.Now;
            startedAt = saved.AddSeconds(delta);
            Log.Info($"=== [ServerTime] CorrectTimers | {saved} | {serverTime} | Time {Time.Now} | Delta {delta}");
        }
        TimeMachine.StoreServerTime(startedAt);
        AppEvents.CorrectTimers.Send(delta);
        AppEvents.UserDataSave.Send();
    }

    /// <summary>Sums up a saved progress. No rule turns its experience into a level, which is therefore 0.</summary>
    public static (int level, int coins, bool vip) GetProgressChoiceValues(string? heroProgressJson, string? townJson)
    {
        var progress = new ContainerFilterObject();
        progress.TrySetData(Lib.JsonToObject<GameDataContainer>(heroProgressJson));
        var coins = progress.GetItemByBaseID(BaseItem.Money, RarenessType.Any)?.amount ?? 0;
        return (0, coins, Lib.JsonToObject<GameDataTown>(townJson) is { vip: true });
    }

    public static void UserDataSave()
    {
        if (Service is null)
            return;
        Array.ForEach(InventoryKeys, SetDirtyBySaveKey);
        var playTime = (int)Time.Unscaled;
        Prefs.SetInt(PlayTimeKey, playTime);
        Log.Info($"=== [ServerTime] SaveUserData \n{playTime}");
    }

    public static void SetDirtyBySaveKey(SaveKeyType key) => Service?.GetInventory(key)?.SetDirty();
}
