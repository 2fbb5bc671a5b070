/*
 * Picks the language from the stored preference or the system, then fills the design data with
 * texts in it. InitLocalization does both and subscribes UpdateLanguage, so that each language
 * change parses the table again into mapLocalization and overwrites the names and descriptions.
 * Texts are found by keys built from a kind, an ID and a field, so the map must be filled before
 * Translate runs.
 */
namespace Hexhold.UI;

/// <summary>
/// Chooses the language at start-up, and writes translated names and descriptions into the design data.
/// </summary>
public sealed class GameLocalizationObject
{
    private const string LanguagePreference = "currentLanguage";

    private Dictionary<string, string> mapLocalization = [];

    /// <summary>The text of the table.</summary>
    public string fileLocalization
    {
        // Read at first need and then kept, since every language change parses the same text
        // again.
        get => field ??= Content.ReadText("text/design.csv");
        init;
    }

    /// <summary>The position of a language among the supported ones; 0 for an unknown code.</summary>
    public static int GetCultureIndex(string languageCode) =>
        Math.Max(0, Texts.Languages.ToList().FindIndex(language => language.Code == languageCode));

    /// <summary>Switches the labels, and stores that as the player's choice.</summary>
    public static void Choose(string languageCode)
    {
        Texts.SetLanguage(languageCode);
        // Stored after the switch, because UpdateLanguage writes the default language under the
        // same key. If the switch raises LanguageChanged at once, the reverse order would lose the
        // choice.
        Prefs.SetString(LanguagePreference, languageCode);
        Prefs.Save();
    }

    public void InitLocalization()
    {
        SetCurrentLanguage();
        UpdateLanguage();
        UIEvents.LanguageChanged.Subscribe(UpdateLanguage);
    }

    public void SetCurrentLanguage()
    {
        var code = Prefs.GetString(LanguagePreference, "");
        // With nothing stored, a system language of "ru" gives Russian and any other gives
        // English.
        if (code.Length == 0)
            code = Application.SystemLanguage == "ru" ? "ru" : "en";
        // Going through the index turns an unsupported stored code into the first supported
        // language.
        Texts.DefaultLanguage = Texts.Languages[GetCultureIndex(code)].Code;
        Texts.SetLanguage(Texts.DefaultLanguage);
    }

    public void UpdateLanguage()
    {
        Prefs.SetString(LanguagePreference, Texts.DefaultLanguage);
        InitMapLocalization(Texts.Language);
        Translate(DataManager.DataSettings);
    }

    /// <summary>
    /// The index in Texts.Languages also picks the table's language column, so both must keep the
    /// same order. The new map replaces the old one whole, leaving no texts of the former language.
    /// </summary>
    public void InitMapLocalization(string languageCode) =>
        mapLocalization = LocalizationTable.Parse(fileLocalization, GetCultureIndex(languageCode));

    /// <summary>The translation, or the key itself when there is none.</summary>
    public string GetValueByKey(string key) => mapLocalization.GetValueOrDefault(key, key);

    /// <summary>
    /// Keys come from IDs and other fixed fields, not from the texts being replaced, so this can
    /// run again for each language.
    /// </summary>
    private void Translate(DataSettingsObject data)
    {
        foreach (var item in data.items.Select(entry => entry.info))
            (item.name, item.desc) = NameAndDescription("Item" + item.ID);
        foreach (var hero in data.heroes.Select(entry => entry.info))
            (hero.name, hero.history) = NameAndDescription("Hero" + hero.ID);
        foreach (var unit in data.units)
            (unit.name, unit.desc) = NameAndDescription("Unit" + unit.ID);
        foreach (var build in data.builds)
        {
            (build.name, build.desc) = NameAndDescription("Build" + build.ID);
            build.descTitle = GetValueByKey($"Build{build.ID}Title");
        }
        foreach (var hex in data.hexs)
            (hex.name, hex.desc) = NameAndDescription("Hex" + hex.ID);
        foreach (var param in data.listBaseParams)
            (param.name, param.desc) = NameAndDescription("Param" + param.paramType);
        foreach (var offer in data.shopItems.Select(entry => entry.info))
        {
            offer.name = GetValueByKey($"ShopItem{offer.ID}Name");
            // The space belongs to the key: offer 3 looks up "ShopItem3Full Desc".
            offer.fullDesc = GetValueByKey($"ShopItem{offer.ID}Full Desc");
            offer.includesDesc = GetValueByKey($"ShopItem{offer.ID}Includes Desc");
        }
        foreach (var buff in data.listBaseBuffs)
            (buff.name, buff.description) = NameAndDescription("Buff" + buff.objectName);
        foreach (var mission in data.campaign.Missions)
        {
            // Missions take their texts from Texts in its current language, not from the parsed
            // table.
            mission.Design.name = Texts.Get($"Mission.{mission.Index}.Name");
            mission.Design.desc = Texts.Get($"Mission.{mission.Index}.Story");
        }
        foreach (var hint in data.hints)
            hint.text = GetValueByKey($"Hint{hint.ID}Text");
        foreach (var task in data.tasks)
            (task.taskName, task.taskDescription) = NameAndDescription("Task" + task.id);
    }

    /// <summary>
    /// A stem of "Item7" looks up "Item7Name" and "Item7Desc"; a key that is missing shows up as
    /// the text itself.
    /// </summary>
    private (string Name, string Description) NameAndDescription(string stem) =>
        (GetValueByKey(stem + "Name"), GetValueByKey(stem + "Desc"));
}
