/*
 * Holds one GameSettingsObject for static use: Init stores it, and the lookups read it through
 * gameSettings, which throws until Init has run. Colours, drop weights and craft timers come from
 * lists by position, and an enum argument is cast to its number first. The lists must therefore
 * keep the order of the enum values.
 */
namespace Hexhold.App;

/// <summary>Short ways to the game settings.</summary>
public static class GameSettings
{
    private static GameSettingsObject? _gameSettings;

    public static GameSettingsObject gameSettings =>
        _gameSettings ?? throw new InvalidOperationException("The design data is not loaded yet");

    public static void Init(GameSettingsObject gameSettingsObject) => _gameSettings = gameSettingsObject;

    public static Color GetCellColorRare(RarenessType rareType) => GetCellColorRare((int)rareType);

    /// <summary>An index beyond the list gives the first colour.</summary>
    public static Color GetCellColorRare(int rareIndex) =>
        gameSettings.cellRareColors[rareIndex < gameSettings.cellRareColors.Count ? rareIndex : 0];

    public static string GetRareNameColored(RarenessType rareType) =>
        Helper.TextToColor(Texts.Get($"RarenessType.{rareType}"), GetCellColorRare(rareType));

    /// <summary>
    /// Has no fallback, unlike the rarity colours: a value beyond the list throws.
    /// </summary>
    public static Color GetCellColorSelect(CellSelectType selectType) => gameSettings.cellSelectColors[(int)selectType];

    public static Color GetHexColorSelect(int indexColor) => gameSettings.hexSelectColors[indexColor];

    public static Color GetCellColorText(int index) => gameSettings.cellTextColors[index];

    /// <summary>
    /// The drawn index is a position in the list that GetChanceDropByRare reads by RarenessType, so
    /// it can be cast to that type.
    /// </summary>
    public static int GetRareByChanceDrop() => Lib.GetRandomIndex(gameSettings.chancceDropByRare);

    public static int GetChanceDropByRare(RarenessType rarenessType) =>
        gameSettings.chancceDropByRare[(int)rarenessType];

    public static int GetTimerRare(int index) => gameSettings.craftTimers[index];

    public static string GetRandomName() => gameSettings.GetRandomName();
}
