/*
 * Guides the choice of goods from a list to a load panel. Init describes both hexes and fills the
 * list from the source; a card picked there arrives as the UIResSelect event and opens the load
 * panel for its item. The load panel does the sending and closes the popup, so this class only
 * decides what can be chosen and which panel shows.
 */
namespace Hexhold.WorldScreens;

/// <summary>Chooses one kind of goods, and how much of it, to send from one hex to another.</summary>
public sealed partial class PopupCaravanCreate : PopupBase
{
    private UIRibbon _ribbonTitle = null!;
    private Label _labelHexOut = null!;
    private Image _iconHexOut = null!;
    private Label _labelHexIn = null!;
    private Image _iconHexIn = null!;
    private SceneObject _panelStore = null!;
    private UIListResources _listResources = null!;
    private UIPanelCaravanLoad _panelSend = null!;
    private Hex _hexOut = null!;
    private Hex _hexIn = null!;

    public void Init(Hex hexOut, Hex hexIn)
    {
        _hexOut = hexOut;
        _hexIn = hexIn;
        Describe(hexOut, _labelHexOut, _iconHexOut);
        Describe(hexIn, _labelHexIn, _iconHexIn);

        var isArmy = hexOut.buildType is BuildType.Fort or BuildType.RecruitingHouse;
        _ribbonTitle.text = Texts.Get(isArmy ? "Popup.Caravan.FormNewArmy" : "Popup.Caravan.FormNew");
        // The spread makes a new list, so inserting the money below leaves the hex's own store
        // unchanged.
        List<Item> goods = [.. hexOut.buildMap?.store ?? []];
        if (hexOut.IsDepot)
            goods.Insert(0, WorldStatic.GetGlobalMoney());

        // The army case comes first, so a fort with one kind of goods still shows the list.
        // Elsewhere money counts as a kind: a depot with one kind in store has two entries and
        // shows the list, while a depot with an empty store goes straight to the load panel with
        // the money.
        if (isArmy)
            _listResources.Init(goods, false);
        else if (goods is [var only])
            ShowPanelCaravanLoad(only, false);
        else
            _listResources.Init(goods, hexIn);
    }

    public void ShowPanelCaravanLoad(Item itemLoad, bool showBack)
    {
        _panelStore.SetActive(false);
        _panelSend.Object.SetActive(true);
        _panelSend.Init(_hexOut, _hexIn, itemLoad, itemLoad.amount, showBack);
    }

    public void ResSelect(Component card)
    {
        // Cards of another type, or without an item, are ignored.
        if (card is UIResourceView { item: { } item })
            ShowPanelCaravanLoad(item, false);
    }

    public void Back()
    {
        _panelStore.SetActive(true);
        _panelSend.Object.SetActive(false);
    }

    protected override void OnCreate()
    {
        _panelSend.Object.SetActive(false);
        WorldEvents.UIResSelect.Subscribe(ResSelect);
    }

    /// <summary>
    /// A hex without building data is described by its terrain's name and image instead.
    /// </summary>
    private static void Describe(Hex hex, Label name, Image picture)
    {
        var building = hex.buildMap?.buildData;
        name.Text = building?.buildBase.name ?? hex.hexBase.name;
        picture.Sprite = building?.buildLevel.image ?? hex.hexBase.image;
    }
}
