namespace Hexhold.WorldScreens;

/// <summary>Keeps one row for each kind of item in a list, adding and dropping rows as amounts change.</summary>
public sealed class UIPanelStore_Old : Component
{
    internal Template<UIResourceItem> _resTemplate = null!;
    internal SceneObject _rootRes = null!;
    private readonly List<UIResourceItem> _store = [];
    private List<Item> _items = [];

    public void Init(Hex hex) => Init(hex.storeContainer.store);

    public void Init(List<Item> items)
    {
        _items = items;
        _store.Clear();
        Lib.RemoveObjects(_rootRes);
        UpdateStore();
    }

    public void UpdateStore()
    {
        for (var i = _store.Count - 1; i >= 0; i--)
        {
            if (_store[i].item is { amount: > 0 })
                continue;
            _store[i].Object.Destroy();
            _store.RemoveAt(i);
        }
        foreach (var item in _items)
        {
            if (item.amount < 1 || HasRow(item.baseID))
                continue;
            _store.Add(_resTemplate.Instantiate(_rootRes));
            _store[^1].Init(item);
        }
    }

    protected override void LateUpdate() => UpdateStore();

    private bool HasRow(int baseID) => _store.Exists(row => row.item?.baseID == baseID);
}
