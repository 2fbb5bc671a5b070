/*
 * Lists goods with a slider each and sends the chosen amounts off as one purchase or one sale.
 * Init stores the hex, builds the two tabs and switches on the first; ShowTabList, subscribed in
 * OnCreate, fills the rows for the index it is given. LateUpdate adds the rows up into _money,
 * which Confirm compares with the player's money. Payment and delivery are left to whoever hears
 * BuyItems or SellItems.
 */
namespace Hexhold.Shopping;

/// <summary>Buys raw materials, or sells what a hex stores, with a slider for each good.</summary>
public sealed class PopupMarket : PopupBase
{
    public static readonly Template<PopupMarket> Template = new(Build);

    private const int BuyTab = 1;
    private const int SellTab = 2;
    private const int Stock = 500;
    private const float ListWidth = 1180;

    private static readonly Template<UIMarketItem> _prefItem = new(BuildRow);
    private static readonly int[] GoodsOnSale = [ItemIds.Wood, ItemIds.Stone, ItemIds.Iron, ItemIds.Food];

    private SceneObject _rootToggles = null!;
    private SceneObject _rootItems = null!;
    private Label _labelMoney = null!;
    private Hex? _hex;
    private int _indexTab;
    private List<UIMarketItem> _marketItems = [];
    private int _money;

    public static Item AddItemToList(int baseID, int amount) => DataManager.CreateItem(baseID, amount)!;

    public void Init(Hex hex)
    {
        // Set before the tab goes on, because the sell list is read from this hex.
        _hex = hex;
        (string Key, int Index)[] tabs = [("Buy", BuyTab), ("Popup.Button.Sell", SellTab)];
        UITab
            .Template.Refill(_rootToggles, tabs, (tab, entry) => tab.SetData(Texts.Get(entry.Key), entry.Index))[0]
            .SetOn();
    }

    public void ShowTabList(int index)
    {
        _indexTab = index;
        // Any index but BuyTab lists the hex's store, without goods that have run out; with no hex
        // the list is empty.
        var goods =
            _indexTab == BuyTab
                ? GoodsOnSale.Select(id => AddItemToList(id, Stock))
                : (_hex?.storeContainer.store ?? [])
                    .Where(item => item.amount != 0)
                    .Select(item => AddItemToList(item.baseID, item.amount));
        ShowListItems([.. goods], _indexTab == BuyTab);
    }

    /// <summary>
    /// The new rows replace those of the other tab, so total and order concern only the tab in
    /// view.
    /// </summary>
    public void ShowListItems(List<Item> items, bool buy) =>
        _marketItems = _prefItem.Refill(_rootItems, items, (row, item) => row.SetData(item, buy));

    public void Confirm()
    {
        // Only buying needs money, and a total equal to the player's money passes. On refusal the
        // popup stays open.
        if (_indexTab == BuyTab && _money > GameManager.User.money)
            return;
        // Rows left at zero are dropped; if that is all of them, an empty list is sent.
        var chosen = _marketItems.FindAll(row => row.amount != 0).ConvertAll(row => row.GetItemResult());
        (_indexTab == BuyTab ? ShopEvents.BuyItems : ShopEvents.SellItems).Send(chosen);
        Close();
    }

    protected override void OnCreate() => ShopEvents.ShowTabList.Subscribe(ShowTabList);

    protected override void LateUpdate()
    {
        // The rows are polled each frame, and the label is written only when the sum has changed.
        var total = 0;
        foreach (var row in _marketItems)
            total += row.GetCostSum();
        if (total != _money)
            _labelMoney.Text = Numerals.Of(_money = total);
    }

    private static PopupMarket Build()
    {
        var (popup, _, body) = PopupWindow.Framed<PopupMarket>("Shop.Title", ListWidth + 120, 860);
        var tabs = body.AddRow("Tabs", 8, 64).Anchor(Align.Top);
        tabs.Add<ToggleGroup>();
        popup._rootToggles = tabs;
        popup._rootItems = body.AddPanel("Inset", "ui/inset", ListWidth, 520)
            .Anchor(Align.Top)
            .At(0, -64)
            .AddScrollList("Goods", ListWidth - 30, 500)
            .Content;
        popup._labelMoney = body.AddCounter("Total", "icons/coin", 280, 70).Anchor(Align.BottomLeft).At(40, 14).label!;
        body.AddButton("Confirm", "Button.Ok", popup.Confirm).Anchor(Align.BottomRight);
        return popup;
    }

    private static UIMarketItem BuildRow()
    {
        // A ListWidth of 1180 makes rows 1120 wide; the offsets below are fixed and do not follow
        // it.
        var root = new RectObject("Row").Sized(ListWidth - 60, 110);
        root.AddImage("Card", "ui/card").Stretch();
        var slider = root.AddSlider("Slider", 480, null).At(150, 0);
        return root.Add(
            new UIMarketItem
            {
                _icon = root.AddIcon("Icon", null, 84).At(-490, 0),
                _labelCost = root.AddCounter("Price", "icons/coin", 150, 52).At(-330, 0).label!,
                _labelItemAmount = root.AddValue("Left", "", TextStyle.Body, 120).At(-180, 0),
                _labelChangeAmount = root.AddValue("Chosen", "", TextStyle.Heading, 130).At(480, 0),
                _progressBar = slider.Object.Add(new UIProgressBar_Old { _progressBar = slider }),
            }
        );
    }
}
