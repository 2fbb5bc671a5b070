/*
 * Shows one recipe input and colours it by stock. Init(Item) keeps the item, finds its store entry
 * and draws the card in the default colour; the owner then calls UpdateStock and one of the
 * SetColor methods whenever the stock may have changed.
 */
namespace Hexhold.WorldScreens;

/// <summary>One input of a recipe, coloured by whether the global store covers it.</summary>
public sealed partial class UIResourceRecipe : Component
{
    private const int NormalBack = 0;
    private const int MissingBack = 1;
    private const int ReadyBack = 2;

    private Image _icon = null!;
    private List<Image> _back = [];
    private Label _labelAmount = null!;
    private Label _labelAmountRed = null!;
    private Item? _itemInStore;
    private bool _isFakeAmountForTutorial;

    public Item? item { get; private set; }

    /// <summary>
    /// A missing store entry compares as false, so an input that the store lacks isn't ready unless
    /// the tutorial flag is set.
    /// </summary>
    public bool isReady => _isFakeAmountForTutorial || _itemInStore?.amount >= item?.amount;

    public void Init(Item item)
    {
        this.item = item;
        if (Tutor.isTutorActive)
            _isFakeAmountForTutorial = TutorGameAgent.isFakeResourcesForCraft;
        UpdateStock();
        Show(item.itemInfo, item.amount);
    }

    /// <summary>Looks the item up anew: a store drops an entry that is used up, and makes another when goods come.</summary>
    public void UpdateStock() => _itemInStore = WorldStatic.GetItemInGlobalStore(item!.baseID);

    /// <summary>
    /// Leaves item unset, so on a card filled this way alone UpdateStock would fail on the null
    /// item.
    /// </summary>
    public void Init(ItemData itemData) => Show(DataManager.GetItemBase(itemData.baseID), itemData.GetAmount());

    public void SetColorDefault() => ShowBack(NormalBack);

    public void SetColorLocal() => ShowBack(isReady ? NormalBack : MissingBack);

    public void SetColorReady() => ShowBack(ReadyBack);

    private void Show(ItemInfo? info, int amount)
    {
        _icon.Sprite = info?.icon;
        _labelAmount.Text = _labelAmountRed.Text = Numerals.Of(amount);
        SetColorDefault();
    }

    private void ShowBack(int index)
    {
        for (var i = 0; i < _back.Count; i++)
            _back[i].Enabled = i == index;
        _labelAmountRed.Enabled = index == MissingBack;
    }
}
