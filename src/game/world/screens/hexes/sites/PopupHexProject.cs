/*
 * Shows which goods a planned building needs against what the hex holds. Init opens the shared
 * site page and then fills the needs, which are refreshed whenever a store changes.
 */
namespace Hexhold.WorldScreens;

/// <summary>A planned building that waits for its goods.</summary>
public sealed partial class PopupHexProject : PopupHexSite
{
    private UIListResourcesBar _panelResources = null!;
    private Label _labelAdvice = null!;

    /// <summary>
    /// A first level project has no gauge; from level 2 it appears, except for a Fort.
    /// </summary>
    private protected override bool ShowsOutput => Built.level > 1 && _hex.buildType != BuildType.Fort;

    public override void Init(Hex hex, bool showStore)
    {
        OpenSite(hex, showStore, HexOverlay.Find<HUDHexProject>(hex));
        _labelAdvice.Key = hex.SuppliesItself ? "Map.Upgrade.DrawsOnStores" : "Map.Project.Advice";
        HexStoreChanged();
    }

    public void HexStoreChanged()
    {
        if (_hex.OrNull()?.buildMap is { } building)
            _panelResources.Init(building.GetProjectResources(), _hex.storeContainer.store);
    }

    protected override void OnCreate() => HexEvents.HexStoreChanged.Subscribe(HexStoreChanged);
}
