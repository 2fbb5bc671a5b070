/*
 * Shows how full a store is and turns a drag off the bubble into a transfer of goods. Refill picks
 * the shared stock or the building's own, and both routes end in Show, which sets icon, dial,
 * amount and shine. Selecting the hex keeps its bubble visible whatever the fill. The hex and
 * build type remembered by the last fill are what a drag hands to the popup.
 */
namespace Hexhold.WorldScreens;

/// <summary>The bubble that shows a building's store; dragging it off sends the goods to another hex.</summary>
public sealed partial class UIHexItemStore : Component
{
    /// <summary>A store emptier than this shows only while its hex is selected.</summary>
    private const float ShownFromFill = 0.05f;

    private Image _icon = null!;
    private Image _progress = null!;
    private Label labelAmount = null!;
    private SceneObject _shine = null!;
    private Hex? _hex;
    private BuildType _buildType;
    private bool _isPressButton;
    private bool _selected;

    /// <summary>Shows the global store over a Town or a Store, and the building's own store over any other.</summary>
    public void Refill(Hex hex)
    {
        if (hex.IsDepot)
            InitStore(hex);
        else
            Init(hex);
    }

    public void Init(Hex hex)
    {
        _hex = hex;
        _buildType = hex.buildType;
        // Without a building the bubble keeps its previous contents and visibility.
        if (hex.buildMap is not { } building)
            return;

        List<ItemDataView> goods = [.. building.store.Select(item => new ItemDataView(item, 0))];
        if (hex.IsDepot)
            goods.Add(new ItemDataView(WorldStatic.GetGlobalMoney(), 0));
        // An empty store still shows what the building makes, with amount 0, instead of a general
        // box.
        if (goods.Count == 0 && building.Product is { } product)
            goods.Add(new ItemDataView(product.ID, 0, 0));

        var capacity = hex.IsDepot ? WorldStatic.GetGlobalStoreMax() : building.storeMax;
        // A single kind shows its own icon. Several kinds, or none, show a box with their sum,
        // money left out: 3 and 5 give 8.
        if (goods is [var only])
        {
            Show(only.baseID, only.amount, capacity);
        }
        else
        {
            var total = goods.Where(item => item.baseID != ItemIds.Money).Sum(item => item.amount);
            Show(_buildType == BuildType.RecruitingHouse ? ItemIds.BoxUnits : ItemIds.BoxItems, total, capacity);
        }
        // A share of 0.04 hides the bubble unless its hex is selected; 0.05 shows it.
        Object.SetActive(_selected || _progress.FillAmount >= ShownFromFill);
    }

    public void InitStore(Hex hex) => ShowGlobal(hex, BuildType.Store, ItemIds.BoxItems);

    public void InitFort(Hex hex)
    {
        ShowGlobal(hex, BuildType.Fort, ItemIds.BoxUnits);
        Object.SetActive(true);
    }

    public void HexSelected(Hex hex)
    {
        var wasSelected = _selected;
        // Set before Refill runs below, because Init reads it to decide on visibility.
        _selected = _hex.IsAlive() && hex == _hex && !hex.IsNewSite;
        if (_selected)
            Object.SetActive(true);
        else if (wasSelected && _hex.IsAlive())
            Refill(_hex);
    }

    public void PressOnResource() => _isPressButton = true;

    public void UpOnResource() => _isPressButton = false;

    public void ExitFromButton()
    {
        // Leaving counts as a drag only while the button is held; a pointer that merely passes
        // over does nothing.
        if (!_isPressButton || _hex == null)
            return;
        _isPressButton = false;
        var goods = PopupManager.ShowPopup<HUDHexMoveItems>();
        // The popup must know its source before target selection begins, since its IsWelcomeAt
        // judges the targets.
        goods.Init(_hex, _buildType);
        SquadEvents.SquadUnselect.Send();
        WorldEvents.SelectTargetBegin.Send(_hex.Position, goods.IsWelcomeAt);
        Tutor.SendCustomMessage("Tutorial.HexItemStore.SelectTargetBegin");
    }

    protected override void OnCreate() => HexEvents.HexSelected.Subscribe(HexSelected);

    private void ShowGlobal(Hex hex, BuildType storeType, int iconItemID)
    {
        _hex = hex;
        // Holds the kind of stock shown, not the hex's own type: a drag from a Town passes on
        // Store.
        _buildType = storeType;
        var (amount, capacity) = GlobalStoreController.GetGlobalStoreAmountMax(storeType);
        Show(iconItemID, amount, capacity);
    }

    private void Show(int iconItemID, int amount, float capacity)
    {
        _icon.Sprite = DataManager.GetItemBase(iconItemID)?.icon;
        _progress.FillAmount = Numerals.Share(amount, capacity);
        labelAmount.Text = Numerals.Short(amount);
        _shine.SetActive(capacity <= amount);
    }
}
