/*
 * Collects the templates of popups from several classes in one read-only list, so that code
 * walking the list need not name each class.
 */
namespace Hexhold.Shopping;

/// <summary>The shop's popups that no screen opens.</summary>
public static class LegacyShopPopups
{
    public static readonly IReadOnlyList<Template> Templates =
    [
        PopupMarket.Template,
        PopupLocalAds.Template,
        PopupBuyBuilder.Template,
        PopupBuyCaravan.Template,
        PopupBuyMaterial.Template,
        PopupAbilityDisabled.Template,
        PopupAccumulativeReward.Template,
    ];
}
