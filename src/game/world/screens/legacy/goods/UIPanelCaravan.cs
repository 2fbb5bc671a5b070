/*
 * Moves goods between store cards, which the caller supplies, and bag cards made here. A click on
 * a card is sent out as WorldEvents.UIResSelect; the handler finds the matching card on the other
 * side and hands both to Move. Init opens a session with an empty bag and Close ends it, and
 * outside a session clicks change nothing.
 */
namespace Hexhold.WorldScreens;

/// <summary>Shifts goods, a hundred at a click, between a store's cards and a caravan's.</summary>
public sealed class UIPanelCaravan : Component
{
    public static readonly Template<UIPanelCaravan> Template = new(Build);

    private const int AmountPerClick = 100;

    private SceneObject _rootRes = null!;
    private readonly List<UIResourceItem> _bag = [];
    private List<UIResourceItem> _store = [];
    private bool _isActive;

    /// <summary>The cards' items are changed as goods shift, so give them copies of what is really stored.</summary>
    public void Init(List<UIResourceItem> store)
    {
        _isActive = true;
        Object.SetActive(true);
        _store = store;
        _store.ForEach(MakeSelectable);
        // The list and the card objects must be emptied together, or CardOf would find cards that
        // are gone.
        _bag.Clear();
        Lib.RemoveObjects(_rootRes);
    }

    public void UIResSelect(Component card)
    {
        // The event carries a plain Component, so this lets through just resource cards that hold
        // an item.
        if (!_isActive || card is not UIResourceItem { item: { } item } source)
            return;
        // A store card's goods go to the bag, which gets a new card if it has none of that kind.
        // Goods from other cards go to the store, and without a match there nothing moves.
        var target = _store.Contains(source) ? CardOf(_bag, item) ?? AddToBag(item) : CardOf(_store, item);
        if (target != null)
            Move(source, target, AmountPerClick);
    }

    public void Move(UIResourceItem resSource, UIResourceItem resTarget, int amount)
    {
        if (!_isActive || resSource.item is not { } from || resTarget.item is not { } to)
            return;
        // The last click takes what is left: 250 go as 100, 100 and 50.
        amount = Math.Min(amount, from.amount);
        from.amount -= amount;
        to.amount += amount;
        // The labels are written by Init, so both cards need it again after their amounts change.
        resSource.Init(from);
        resTarget.Init(to);
    }

    public void UpdateStore()
    {
        if (!_isActive)
            return;
        foreach (var item in _store.Select(card => card.item).OfType<Item>())
            item.amount -= CardOf(_bag, item)?.item?.amount ?? 0;
    }

    public void Close()
    {
        _isActive = false;
        Object.SetActive(false);
    }

    protected override void OnCreate() => WorldEvents.UIResSelect.Subscribe(UIResSelect);

    /// <summary>
    /// Compares baseID and not references, since the bag has Item objects of its own.
    /// </summary>
    private static UIResourceItem? CardOf(List<UIResourceItem> cards, Item item) =>
        cards.Find(card => card.item?.baseID == item.baseID);

    private static void MakeSelectable(UIResourceItem card) =>
        card.Rect.Solid().GetOrAdd<Button>().Rebind(() => WorldEvents.UIResSelect.Send(card));

    private UIResourceItem AddToBag(Item item)
    {
        var card = UIResourceItem.Template.Instantiate(_rootRes);
        // Starts at 0, as Move adds the goods afterwards.
        card.Init(new Item(item.baseObj, 0));
        MakeSelectable(card);
        _bag.Add(card);
        return card;
    }

    private static UIPanelCaravan Build()
    {
        var root = new RectObject("Caravan").Sized(720, 160);
        root.AddImage("Well", "ui/inset").Stretch();
        return root.Add(new UIPanelCaravan { _rootRes = root.AddRow("Goods", 10, 130) });
    }
}
