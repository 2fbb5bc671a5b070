namespace Hexhold.Shopping;

/// <summary>The shop's popups that no screen opens. Whoever wants one adds it to the popup settings first.</summary>
public static class LegacyShopPopups
{
    public static readonly IReadOnlyList<Template> Templates =
    [
        PopupMarket.Template,
        PopupLocalAds.Template,
        PopupBuyBuilder.Template,
        PopupBuyCaravan.Template,
    ];
}
