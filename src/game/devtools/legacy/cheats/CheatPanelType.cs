namespace Hexhold.DevTools;

/// <summary>The pages of the cheat menu.</summary>
public enum CheatPanelType
{
    None = 0,
    Main = 1,
    AppActivity = 2,
    RatingFights = 3,
    ClearPrefs = 4,
    FogOfWar = 5,
    HexMap = 6,
}
