/*
 * Gathers the static Template of each listed popup type into one list, which is built once when
 * the class is initialized and then shared by its readers.
 */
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
        UIHint.Template,
        PopupOptionsTown.Template,
        PopupChangeName.Template,
        PopupLinkSite.Template,
        PopupFacebook.Template,
        PopupFacebookReminder.Template,
        PopupBuyCampaign.Template,
        PopupRating.Template,
    ];
}
