namespace Hexhold.Shopping;

/// <summary>The ways into the shop. It has not opened yet, so they explain themselves instead.</summary>
public static class ShopGate
{
    public static void Open() =>
        PopupManager.ShowPopup<PopupMessage>().Init(Texts.Get("Shop.Closed"), Texts.Get("Shop.Closed.Advice"));

    /// <summary>Tells the player what a purchase lacked.</summary>
    public static void ReportLack(BaseItem currency) =>
        PopupManager
            .ShowPopup<PopupMessage>()
            .Init(Texts.Format("Shop.Lacking", DataManager.GetItemBase((int)currency)?.name ?? ""));
}
