namespace Hexhold.WorldScreens;

/// <summary>Over a project: what it still waits for.</summary>
public sealed partial class HUDHexProject : HexOverlay
{
    private const float DegreesApart = 40;

    /// <summary>A ruler of more lands knows how to supply a project, and is told only on selecting it.</summary>
    private const int MostLandsAdvised = 20;

    private RectObject _rootRes = null!;
    private List<Item> _constructionResources = [];
    private List<UIHexItemRequired> _listRequiredItems = [];
    private bool _showsAmounts = true;
    private bool _showsAdvice;

    public static void ShowOver(Hex hex) => FindOrShow<HUDHexProject>(hex).Init(hex);

    public void Init(Hex hex)
    {
        _hex = hex;
        _constructionResources = hex.buildMap!.GetProjectResources();
        _showsAdvice = _showsAmounts && WorldStatic.LiberatedHexsCount <= MostLandsAdvised;
        BuildMarkers(hex);

        // The advice keeps to the side away from the Town; an upgrade keeps its store's bubble, so it goes above that.
        _advice.At(
            0,
            !LiesBehindTown(hex) ? -148
                : hex.buildMap.level > 1 ? 298
                : 140
        );
    }

    private protected override void Refresh(Hex hex) =>
        _advice.SetActive(_showsAdvice && hex.WaitsForDelivery && !InputManager.isFreeze);

    private protected override float? MarkHeight => 40;

    private protected override bool IsNeeded(Hex hex) => hex.buildStatus == BuildStatus.Project;

    protected override void OnCreate()
    {
        base.OnCreate();
        HexEvents.HexStoreChanged.Subscribe(HexStoreChanged);
        HexEvents.HexSelected.Subscribe(HexSelected);
    }

    private void HexStoreChanged(Hex? hex)
    {
        if (hex is not null && hex == _hex)
            BuildMarkers(hex);
    }

    private void HexSelected(Hex hex)
    {
        _showsAdvice = _showsAmounts = hex == _hex;
        ShowAmounts();
    }

    private void BuildMarkers(Hex hex)
    {
        _listRequiredItems = UIHexItemRequired.WideFanTemplate.Refill(
            _rootRes,
            _constructionResources,
            (marker, needed) => marker.Init(hex.GetItem(needed.baseID), needed)
        );
        UIHexItemRequired.Spread(_listRequiredItems, _rootRes, DegreesApart);
        ShowAmounts();
    }

    private void ShowAmounts()
    {
        foreach (var marker in _listRequiredItems)
            marker._labelAmount.Enabled = _showsAmounts;
    }
}
