namespace Hexhold.CellBattle;

/// <summary>The screens of the cell battle. Nothing in the game opens them.</summary>
public static class CellBattlePopups
{
    public static IReadOnlyList<Template> Templates => [PopupBattleMapInfo.Template, PopupBattlePlayer.Template];
}
