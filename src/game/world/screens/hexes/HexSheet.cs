namespace Hexhold.WorldScreens;

/// <summary>A popup about one hex that stands beside it and leaves the map in view.</summary>
public abstract partial class HexSheet : PopupBase
{
    private protected Hex _hex = null!;
    private protected UIRibbon _ribbon = null!;
    private protected UIPanelInfo _panelInfo = null!;
    private protected UIPanelStore _panelStore = null!;

    protected HexSheet() => _attributes.SetNewBackground = _attributes.DisableCameras = false;

    private protected BuildMap Built => _hex.buildMap!;

    /// <summary>Whether the description or the store lies over the main page.</summary>
    private protected bool IsMainPageCovered => _panelInfo.Object.ActiveSelf || _panelStore.Object.ActiveSelf;

    public void InfoOpen() => _panelInfo.Show();

    public void ShowStore() => _panelStore.Show(_hex);

    public virtual void UpgradeBuilding()
    {
        if (HexRules.RequireBuilder())
            PopupManager.ShowPopup<PopupBuildUpgrade>().Init(_hex, false);
    }

    public void BuildDestroy()
    {
        if (_hex.CanBeDestroyed)
            PopupManager.ShowPopup<PopupBuildDestroyConfirmation>().Init(_hex);
    }

    /// <summary>Frames the hex and names and describes its building, or else its terrain.</summary>
    private protected void Open(Hex hex, HexFraming framing, bool showStore, bool isOwn = true)
    {
        framing.Hold(this, hex, keepsZoom: showStore, reopensButtons: isOwn);
        Describe(hex, isOwn ? hex.buildMap?.buildData.buildBase : null);
        if (showStore)
            ShowStore();
    }

    private protected void Describe(Hex hex, BuildBase? building)
    {
        _hex = hex;
        _ribbon.text = building?.name ?? hex.hexBase.name;
        if (building == null)
            _panelInfo.Init(hex.hexBase.desc, hex.hexBase.image?.Cropped(), null);
        else
            _panelInfo.Init(
                building.desc,
                hex.buildMap?.buildData.buildLevel.image ?? building.image,
                building.descTitle
            );
        _buttonUpgrade?.SetActive(hex.CanBeUpgraded);
        _buttonDestroy?.SetActive(hex.CanBeDestroyed);
    }
}
