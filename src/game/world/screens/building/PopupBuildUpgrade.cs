namespace Hexhold.WorldScreens;

/// <summary>A building's next level with its cost and time, and the order to build it.</summary>
public sealed partial class PopupBuildUpgrade : PopupBase
{
    private UIRibbon _labelBuildName = null!;
    private Image _iconBuild = null!;
    private UIPanelTitleProtect _labelLevels = null!;
    private UIListResources _panelResources = null!;
    private UIListParams _panelParams = null!;
    private UIButton _buttonUpgrade = null!;
    private Label _labelTimeUpgrade = null!;
    private Label _labelAdvice = null!;
    private Label _townGain = null!;
    private Hex _hex = null!;
    private List<Item> _cost = [];
    private bool _inTown;

    // On the map an upgrade is a project that waits for its goods; the town pays at once.
    private bool IsReady => !_inTown || GameManager.User.CanPay(_cost);

    public void Init(Hex hex, bool inTown)
    {
        (_hex, _inTown) = (hex, inTown);
        var building = hex.buildMap!;
        var next = hex.NextLevel!;
        _cost = next.constructionResources;
        _labelBuildName.text = building.buildData.buildBase.name;
        _labelLevels.Init(Numerals.Level(building.level), Numerals.Of(next.level));
        _iconBuild.Sprite = next.image;

        _panelParams.Init(building, true);
        // The Town's Fort and Castle, which share its level, show in none of its own parameters.
        _townGain.Object.SetActive(hex.buildType == BuildType.Town);
        _townGain.Text = Texts.Format("Map.Upgrade.TownGain", RoomInFort(next.level) - RoomInFort(building.level));
        _labelTimeUpgrade.Text = Helper.ConvertDateTo_DDHHMMSS(next.constructionTime);
        ShowCost();

        // The world goes on behind the window: caravans bring goods, and projects take them.
        HexEvents.HexStoreChanged.Subscribe(ShowCost);
        ShopEvents.MoneyChanged.Subscribe(ShowCost);
        InventoryEvents.InventoryUpdate.Subscribe(ShowCost);
    }

    public void Upgrade()
    {
        if (!IsReady || !_hex.CanBeUpgraded)
            return;
        Close();
        PopupManager.ClosePopups<PopupHex>();
        PopupManager.ClosePopups<PopupHexConversion>();
        PopupManager.ClosePopups<PopupTownBuild>();
        BuildingEvents.SetBuildOnHex.Send(_hex, _hex.buildType, _hex.buildMap!.level + 1);
    }

    private void ShowCost()
    {
        if (_inTown)
            _panelResources.Init(_cost, PlayerMeans(), null, null);
        else
            _panelResources.Init(_cost, false);
        _buttonUpgrade.color = IsReady ? UIColor.Green : UIColor.Gray;
        _labelAdvice.Key =
            !IsReady ? "Map.Upgrade.Lacking"
            : _inTown ? "Map.Upgrade.PaidAtOnce"
            : _hex.IsDepot ? "Map.Upgrade.DrawsOnStores"
            : "Map.Upgrade.WaitsForGoods";
    }

    private static float RoomInFort(int level) =>
        DataManager.GetBuildingLevel(BuildType.Fort, level)?.GetParamValue(ParamType.StoreCapacity) ?? 0;

    private static List<Item> PlayerMeans()
    {
        Item?[] bag = [GameManager.User.GetBagItem(ItemIds.Money), GameManager.User.GetBagItem(ItemIds.BuildParts)];
        return [.. bag.OfType<Item>(), .. WorldStatic.GetGlobalStore()];
    }
}
