/*
 * Compares its rows with a list of items at each LateUpdate: rows of spent or removed items go,
 * changed amounts are redrawn and new kinds get a row. _store ties each row to its item and to the
 * amount last drawn, which is how a change is noticed.
 */
namespace Hexhold.WorldScreens;

/// <summary>Keeps one row for each kind of item in a list, adding and dropping rows as amounts change.</summary>
public sealed class UIPanelStore_Old : Component
{
    public static readonly Template<UIPanelStore_Old> Template = new(Build);

    private readonly List<(UIResourceItem Row, Item Item, int ShownAmount)> _store = [];
    private SceneObject _rootRes = null!;
    private List<Item> _items = [];

    public void Init(Hex hex) => Init(hex.storeContainer.store);

    public void Init(List<Item> items)
    {
        // The list itself is kept, so later changes to it show without another Init.
        _items = items;
        _store.Clear();
        Lib.RemoveObjects(_rootRes);
        UpdateStore();
    }

    public void UpdateStore()
    {
        // Runs backwards, because RemoveAt shifts the later entries down and a forward loop would
        // skip one.
        for (var i = _store.Count - 1; i >= 0; i--)
        {
            var (row, item, shownAmount) = _store[i];
            if (item.amount < 1 || !_items.Contains(item))
            {
                row.Object.Destroy();
                _store.RemoveAt(i);
            }
            else if (item.amount != shownAmount)
                _store[i] = Fill(row, item);
        }
        // Comes after the removals, so an item replaced by another of the same baseID gets its new
        // row in the same pass.
        foreach (var item in _items)
        {
            if (item.amount > 0 && !HasRow(item.baseID))
                _store.Add(Fill(UIResourceItem.Template.Instantiate(_rootRes), item));
        }
    }

    protected override void LateUpdate() => UpdateStore();

    private static (UIResourceItem, Item, int) Fill(UIResourceItem row, Item item)
    {
        row.Init(item);
        return (row, item, item.amount);
    }

    private bool HasRow(int baseID)
    {
        foreach (var entry in _store)
        {
            if (entry.Item.baseID == baseID)
                return true;
        }
        return false;
    }

    private static UIPanelStore_Old Build()
    {
        var root = new RectObject("Store").Sized(720, 160);
        root.AddImage("Well", "ui/inset").Stretch();
        return root.Add(new UIPanelStore_Old { _rootRes = root.AddRow("Goods", 10, 130) });
    }
}
