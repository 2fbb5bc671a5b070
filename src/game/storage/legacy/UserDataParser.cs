namespace Hexhold.Storage;

/// <summary>The player's items as the earlier save scheme kept them, in the preferences.</summary>
public sealed class UserDataParser
{
    private const string UserKey = "user";
    private const string VersionKey = "data_ver";

    public int lastItemID;
    public List<ItemData> listItems = [];
    public List<MapFilterItems> mapFilterItems = [];

    /// <summary>Null unless a readable text of exactly that version is stored.</summary>
    public static UserDataParser? LoadUserData(int version) =>
        Prefs.GetInt(VersionKey) == version ? Lib.JsonToObject<UserDataParser>(Prefs.GetString(UserKey)) : null;

    public static void SaveUserData(int version, int lastItemID, List<Item> items, List<MapFilterItems> filters)
    {
        var saved = new UserDataParser
        {
            lastItemID = lastItemID,
            listItems = items.ConvertAll(item => item.data),
            mapFilterItems = filters,
        };
        Prefs.SetString(UserKey, Lib.ObjectToJson(saved));
        Prefs.SetInt(VersionKey, version);
    }
}
