namespace Hexhold.WorldScreens;

/// <summary>Every kind of goods with the amount in the global store, to buy and to sell.</summary>
public sealed partial class PopupEconomy : PopupBase
{
    private RectObject _rootItems = null!;
    private StoreGauge _capacity = null!;

    public void Init() => StoreChanged();

    public void StoreChanged()
    {
        // Goods arrive all the time: keeping the rows keeps a press on one of their buttons alive.
        var materials = DataManager.GetItemList(ItemGroup.Materials);
        for (var i = 0; i < materials.Count; i++)
        {
            var row =
                i < _rootItems.Children.Count
                    ? _rootItems.Children[i].Require<UIEconomyResourceItem>()
                    : UIEconomyResourceItem.Template.Instantiate(_rootItems);
            var baseID = materials[i].ID;
            row.Init(new ItemDataView(baseID, WorldStatic.GetItemInGlobalStore(baseID)?.amount ?? 0, 0));
        }
        _capacity.ShowGlobal(BuildType.Store);
    }

    protected override void OnCreate()
    {
        HexEvents.HexStoreChanged.Subscribe(StoreChanged);
        BuildingEvents.BuildStatusChanged.Subscribe(StoreChanged);
    }
}
