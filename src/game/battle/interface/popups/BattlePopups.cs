/*
 * Gathers the templates of the battle's popups into one list, built once.
 */
namespace Hexhold.BattleInterface;

/// <summary>The popups around a battle.</summary>
public static class BattlePopups
{
    public static IReadOnlyList<Template> Templates { get; } =
    [PopupOptionsBattle.Template, PopupBattleFinish.Template, PopupForces.Template, PopupBattleInfo.Template];
}
