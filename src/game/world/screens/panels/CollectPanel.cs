namespace Hexhold.WorldScreens;

/// <summary>A global store's gauge with the button that calls goods into it.</summary>
public sealed partial class CollectPanel : Component
{
    private StoreGauge _gauge = null!;
    private UIButton _buttonCollect = null!;

    public bool HasRoom => !_gauge.IsFull;

    /// <summary>There is room, and something in reach to fill it with.</summary>
    public bool CanCollect { get; private set; }

    public void Show(Hex collector, BuildType storeType)
    {
        _gauge.ShowGlobal(storeType);
        CanCollect = HasRoom && WorldStatic.GetHexMap(MapLayers.World)?.GetSuppliers(collector, storeType).Count > 0;
        _buttonCollect.color = CanCollect ? UIColor.Green : UIColor.Gray;
    }
}
