namespace Hexhold.UI;

/// <summary>The popups that any scene may open.</summary>
public static class CommonPopups
{
    public static IReadOnlyList<Template> Templates { get; } =
    [
        PopupMessage.Template,
        PopupAcceptable.Template,
        PopupWait.Template,
        PopupNoInternet.Template,
        PopupExitGame.Template,
        UIHint.Template,
        PopupOptionsTown.Template,
        PopupOptionsMap.Template,
        PopupChangeName.Template,
        PopupLinkSite.Template,
        PopupFacebook.Template,
        PopupFacebookReminder.Template,
        PopupProgress.Template,
        PopupNewLevel.Template,
        PopupRate.Template,
        PopupRateBad.Template,
        PopupLoading.Template,
        PopupNotEnoughLevel.Template,
        PopupBuyCampaign.Template,
        PopupRating.Template,
    ];
}
