/*
 * Fills the gauges of the global stores and sends for goods or recruits from around the hex.
 * Subclasses create the panels they need and leave the others null, which the methods here skip.
 * ShowFigures renews the parameters and then calls UpdateStore, which store changes also call
 * alone.
 */
namespace Hexhold.WorldScreens;

/// <summary>What the popups of the Town, a Store and a Fort share: gauges of the global stores, and calling goods in.</summary>
public abstract class PopupHexStorage : PopupHex
{
    private protected UIPanelTitleProtect _labelLevel = null!;
    private protected Label _labelAdvice = null!;
    private protected UIListParams? _listParams;
    private protected CollectPanel? _goods;
    private protected CollectPanel? _recruits;

    public override void Init(Hex hex, bool showStore)
    {
        Open(hex, HexFraming.Storage, showStore);
        _labelLevel.Init(Numerals.Level(Built.level), null);
        ShowFigures();
        HexEvents.HexStoreChanged.Subscribe(UpdateStore);
        BuildingEvents.BuildStatusChanged.Subscribe(ShowFigures);
    }

    /// <summary>Villages nearby change them, also while the popup is open.</summary>
    public void ShowFigures()
    {
        if (_hex.OrNull()?.buildMap is not { } building)
            return;
        _listParams?.Init(building, false);
        UpdateStore();
    }

    public virtual void UpdateStore()
    {
        _goods?.Show(BuildType.Store);
        _recruits?.Show(BuildType.Fort);
        // Missing room for goods is named first: in a Town with both stores full, only the goods
        // are mentioned.
        _labelAdvice.Key =
            _goods is { HasRoom: false } ? "Map.Collect.NoRoomForGoods"
            : _recruits is { HasRoom: false } ? "Map.Collect.NoRoomForRecruits"
            : "Map.Collect.Advice";
    }

    public void CollectItems() => Collect(_goods, BuildType.Store, HexEvents.HexCollectItems);

    public void CollectUnits() => Collect(_recruits, BuildType.Fort, HexEvents.HexCollectUnits);

    private void Collect(CollectPanel? panel, BuildType storeType, GameEvent<Hex> caravans)
    {
        // Stops both when there is no such panel and when its store is full.
        if (panel is not { HasRoom: true })
            return;
        // A missing world map counts as having no suppliers. The notice does not end the method,
        // so the event is sent either way.
        if (WorldStatic.GetHexMap(MapLayers.World)?.GetSuppliers(_hex, storeType) is not { Count: > 0 })
            panel.SayThatNothingWaits();
        caravans.Send(_hex);
    }
}
