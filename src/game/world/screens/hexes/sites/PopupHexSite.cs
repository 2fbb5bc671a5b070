/*
 * Holds the page that projects and constructions have in common and closes it once the hex changes
 * status. A subclass builds the widgets and calls OpenSite from its Init. That records the status,
 * hides the hex's map overlay until closing starts, fills the page and subscribes UpdateStore to
 * later changes.
 */
namespace Hexhold.WorldScreens;

/// <summary>What the popups of a project and of a construction share: they last as long as the hex's status.</summary>
public abstract class PopupHexSite : PopupHex
{
    private protected UIPanelTitleProtect _panelTitle = null!;
    private protected StoreGauge _progressStore = null!;
    private protected UIListParams _listParams = null!;
    private BuildStatus _status;

    /// <summary>Shows what the building keeps, and how full that store is.</summary>
    public void UpdateStore()
    {
        if (_hex.OrNull()?.buildMap is null)
            return;
        var product = Built.buildData.buildLevel.GetItemBaseProduce();
        // Shown if the subclass allows it and the building makes a product or is a storage.
        _progressStore.Object.SetActive(ShowsOutput && (product != null || _hex.IsStorage));
        if (_hex.IsDepot)
        {
            // A depot shows the total of the global store, a Fort its own global store, and other
            // buildings what they hold themselves.
            var stored = WorldStatic.GetGlobalStoreContainer().storeAmount;
            _progressStore.Show(DataManager.GetItemBase(ItemIds.BoxItems), stored, WorldStatic.GetGlobalStoreMax());
        }
        else if (_hex.buildType == BuildType.Fort)
        {
            _progressStore.ShowGlobal(BuildType.Fort);
        }
        else
        {
            _progressStore.Show(product?.info, Built.storeAmount, Built.storeMax);
        }
    }

    private protected abstract bool ShowsOutput { get; }

    private protected void OpenSite(Hex hex, bool showStore, HexOverlay? overlay)
    {
        _status = hex.buildStatus;
        overlay?.SetHidden(true);
        // The overlay may be gone by the time the popup closes, so it is checked again.
        OnCloseStart.Subscribe(_ => overlay.OrNull()?.SetHidden(false));
        Open(hex, HexFraming.OfSite(hex), showStore);
        _panelTitle.InitForConstruction(Built.level);
        _listParams.InitUpgrade(Built);
        UpdateStore();
        HexEvents.HexStoreChanged.Subscribe(UpdateStore);
        BuildingEvents.BuildStatusChanged.Subscribe(UpdateStore);
    }

    protected override void LateUpdate()
    {
        // A missing hex gives null, which differs from any status, so the popup closes then too.
        if (_hex.OrNull()?.buildStatus != _status)
            Close();
    }
}
