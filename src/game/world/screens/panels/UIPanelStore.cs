namespace Hexhold.WorldScreens;

/// <summary>The page that lists what a building has made and what has been brought to its hex.</summary>
public sealed partial class UIPanelStore : Component
{
    private UIListResources _listResourcesOutput = null!;
    private UIProgressBar _progressStoreOutput = null!;
    private UIListResources _listResources = null!;
    private UIProgressBar _progressStore = null!;
    private SceneObject _titleDelivered = null!;
    private Hex? _hex;

    public void Show(Hex hex)
    {
        _hex = hex;
        Object.SetActive(true);
        HexStoreChanged();
    }

    public void Show(List<Item> items)
    {
        Object.SetActive(true);
        _listResources.Init(items, false);
    }

    public void Hide() => Object.SetActive(false);

    public void HexStoreChanged()
    {
        if (!_hex.IsAlive())
            return;
        _progressStoreOutput.Object.SetActive(_hex.buildMap != null);
        if (_hex.IsStorage)
        {
            // All Stores keep one stock, and so do all Forts; it is too varied to be listed here.
            var kind = _hex.IsDepot ? BuildType.Store : BuildType.Fort;
            var (stored, capacity) = GlobalStoreController.GetGlobalStoreAmountMax(kind);
            _listResourcesOutput.Init(null, withGlobalMoney: false);
            _progressStoreOutput.ShowShare(stored, capacity);
        }
        else if (_hex.buildMap is { } building)
        {
            _listResourcesOutput.Init(building.store, false);
            _progressStoreOutput.ShowShare(building.storeAmount, building.storeMax);
        }
        _listResources.Init(_hex.storeContainer.store, false);
        _progressStore.ShowShare(_hex.storeAmount, _hex.storeMax);

        // A hex that was bare when the map was loaded has no capacity of its own to measure against, nor has shared storage.
        _progressStore.Object.SetActive(_hex.storeMax > 0 && _hex.storeAmount > 0 && !_hex.IsStorage);
        _titleDelivered.SetActive(_hex.storeAmount > 0);
    }

    protected override void OnCreate()
    {
        HexEvents.HexStoreChanged.Subscribe(HexStoreChanged);
        BuildingEvents.BuildStatusChanged.Subscribe(HexStoreChanged);
    }
}
