namespace Hexhold.WorldScreens;

/// <summary>A list of item cards: plain, or compared with a store or with a hex's needs.</summary>
public sealed class UIListResources : Component
{
    private const int CardsPerLine = 3;

    /// <summary>Ids above this are abilities, units and the like rather than goods.</summary>
    private const int LastGoodsID = 300;

    private List<UIResourceView> _listResView = [];

    public int countLines => (_listResView.Count - 1) / CardsPerLine + 1;

    public void Init(List<Item>? items, bool withGlobalMoney) =>
        Fill(items ?? [], (card, item) => card.Init(item, (Item?)null));

    /// <summary>Compares each item with the store, and answers whether the store covers them all.</summary>
    public bool Init(List<Item> items, List<Item> itemsInStore, Item? itemMoney, Item? itemBuildParts)
    {
        var isCovered = true;
        Fill(items, (card, item) => isCovered &= card.Init(item, itemsInStore));
        return isCovered;
    }

    /// <summary>Lists a caravan's choice: what a building site still needs first, the rest greyed out.</summary>
    public void Init(List<Item>? items, Hex targetHex)
    {
        bool IsUnwanted(Item item) =>
            targetHex.IsUnfinished
            && targetHex.storeContainer.GetAmount(item.baseID)
                >= (targetHex.buildMap!.GetItemProject(item.baseID)?.amount ?? 0);

        Fill((items ?? []).OrderBy(IsUnwanted), (card, item) => card.Init(item, IsUnwanted(item)));
    }

    /// <summary>Lists the goods that the buildings of this terrain make.</summary>
    public void InitProduceOnHex(Hex hex)
    {
        var products = hex
            .hexBase.builds.Select(build => build.GetBuildByLevel(1)?.GetItemBaseProduce())
            .OfType<ItemBase>();
        Fill(products.Where(product => product.ID <= LastGoodsID), (card, product) => card.Init(product));
    }

    public UIResourceView? GetResourceView(int itemBaseID) =>
        _listResView.Find(card => card.item?.baseID == itemBaseID);

    private void Fill<T>(IEnumerable<T> entries, Action<UIResourceView, T> fill) =>
        _listResView = UIResourceView.Template.Refill(Object, entries, fill);

    /// <summary>A grid of as many cards to a line as fit the width.</summary>
    public static UIListResources AddTo(RectObject parent, string name, float width = MapKit.PageWidth)
    {
        const float Gap = 8;
        var root = parent.AddRect(name).Sized(width, 0);
        var columns = (int)((width + Gap) / (UIResourceView.CardSize.X + Gap));
        root.Add(
            new GridLayout
            {
                CellSize = UIResourceView.CardSize,
                Spacing = new(Gap),
                Columns = columns,
                Alignment = Align.Top,
            }
        );
        root.Add(new SizeFitter { Vertical = true });
        return root.Add<UIListResources>();
    }
}
