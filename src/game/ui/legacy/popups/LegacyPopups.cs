/*
 * Gathers the templates of the unused popups into one list, naming some directly and splicing in
 * the lists that three other classes hold.
 */
namespace Hexhold.UI;

/// <summary>The popups that the running game never opens. They lie in their areas' legacy folders.</summary>
public static class LegacyPopups
{
    /// <summary>
    /// Built anew on each read, so keep the result if it is needed repeatedly, and don't compare
    /// two reads by reference.
    /// </summary>
    public static IReadOnlyList<Template> Templates =>
        [
            PopupLoading.Template,
            PopupProgress.Template,
            PopupRate.Template,
            PopupRateBad.Template,
            PopupExitGame.Template,
            PopupNewLevel.Template,
            PopupNotEnoughLevel.Template,
            PopupOptionsMap.Template,
            PopupBattleSupport.Template,
            PopupBattleWin.Template,
            PopupPlayerProfile.Template,
            PopupBuyAvatar.Template,
            PopupBuyAvatarInfo.Template,
            .. LegacyItemPopups.Templates,
            .. LegacyShopPopups.Templates,
            .. LegacyWorldPopups.Templates,
        ];
}
