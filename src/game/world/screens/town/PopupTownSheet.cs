/*
 * Fills the facts that AddFacts has laid out. A subclass calls OpenInTown at the start of its
 * Init: it describes the hex, then chooses which lists and panels to show from what the building
 * type trains or summons.
 */
namespace Hexhold.WorldScreens;

/// <summary>What the popups of a standing town building share, whether or not it is being upgraded.</summary>
public abstract partial class PopupTownSheet : HexSheet
{
    private protected UIPanelTitleProtect _panelTitle = null!;
    private Label _labelParams = null!;
    private UIListParams _listParams = null!;
    private UIListParams _listUnitParams = null!;
    private UIPanelAbilityProduction _panelAbilityProduction = null!;

    public void ShowBuildInfo() => InfoOpen();

    public override void UpgradeBuilding()
    {
        if (_hex.CanBeUpgraded)
            PopupManager.ShowPopup<PopupBuildUpgrade>().Init(_hex, true);
    }

    public void AddAbilityForAsd() => SpeedUpInGame.BuyAbilityByAds(_hex);

    private protected void OpenInTown(Hex hex)
    {
        Describe(hex, hex.buildMap!.buildData.buildBase);
        var (trains, summons) = (hex.buildType.Trains(), hex.buildType.Summons());
        _labelParams.Key = summons == null ? "Building" : "Popup.107";
        // A summoning building lists the parameters of its summoned unit in place of its own, and
        // shows the charges panel.
        if (summons is { } ability)
        {
            _listParams.Init(UnitParams(ability));
            _panelAbilityProduction.Init(hex, Built.buildData.buildLevel.GetItemBaseProduce());
        }
        else
        {
            _listParams.Init(Built, false);
        }

        _panelAbilityProduction.Object.SetActive(summons != null);
        // The parent column holds the heading too, so both vanish together when nothing is
        // trained.
        _listUnitParams.Object.Parent!.SetActive(trains != null);
        if (trains is { } warrior)
            _listUnitParams.Init(UnitParams(warrior));
    }

    /// <summary>
    /// No unit or no such level gives an empty list.
    /// </summary>
    private List<ItemParam> UnitParams(WarriorType warrior) =>
        DataManager.GetUnitBase(warrior)?.GetUnitLevel(Built.level)?.listParams ?? [];
}
