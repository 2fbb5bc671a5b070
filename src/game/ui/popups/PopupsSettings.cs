namespace Hexhold.UI;

/// <summary>The popups that the manager can open.</summary>
public sealed class PopupsSettings
{
    public List<Template> listPopups = [];

    /// <summary>The popups of every area of the game.</summary>
    public static PopupsSettings OfGame() =>
        new()
        {
            listPopups =
            [
                .. CommonPopups.Templates,
                .. WorldPopups.Templates,
                .. BattlePopups.Templates,
                .. RatingPopups.Templates,
                .. CellBattle.CellBattlePopups.Templates,
                .. MissionPopups.Templates,
                .. ItemPopups.Templates,
            ],
        };
}
