/*
 * Shows a building's recipe, its stored output and, for a recruiting house, the units waiting
 * there. Init sets what stays fixed while the popup is open, then calls ShowFigures, which renews
 * the parameters and goes on to UpdateStore. Store events call UpdateStore alone, while status
 * events take the longer path.
 */
namespace Hexhold.WorldScreens;

/// <summary>A building that turns goods into other goods, or into recruits.</summary>
public sealed partial class PopupHexConversion : HexSheet
{
    private UIPanelTitleProtect _labelLevel = null!;
    private StoreGauge _progressInStore = null!;
    private UIListUnits _listUnits = null!;
    private UIPanelItemRecipe _panelItemRecipe = null!;
    private UIListParams _listParams = null!;

    private bool IsRecruiting => _hex.buildType == BuildType.RecruitingHouse;

    public void Init(Hex hex, bool showStore)
    {
        Open(hex, HexFraming.Near, showStore);
        _labelLevel.Init(Numerals.Level(Built.level), null);
        _listUnits.Object.SetActive(IsRecruiting);
        _panelItemRecipe.Init(hex);
        ShowFigures();
    }

    /// <summary>Villages nearby change them, and a school of the town the recruits, also while the popup is open.</summary>
    public void ShowFigures()
    {
        if (_hex.OrNull()?.buildMap is { } building)
            _listParams.Init(building, false);
        UpdateStore();
    }

    public void UpdateStore()
    {
        // Leaves the page as it is when the hex, its building or the recipe is missing.
        if (_hex.OrNull()?.buildMap is not { recipe: { } recipe } building)
            return;
        _panelItemRecipe.Init(recipe);
        _progressInStore.Show(recipe.itemProduce.itemInfo, building.storeAmount, building.storeMax);
        if (IsRecruiting)
            _listUnits.Init(building.store);
        // Must follow Show, so that the overflow mark reflects the amounts just set.
        _panelItemRecipe.SetOverflow(_progressInStore.IsFull);
    }

    protected override void OnCreate()
    {
        HexEvents.HexStoreChanged.Subscribe(UpdateStore);
        BuildingEvents.BuildStatusChanged.Subscribe(ShowFigures);
        // Ends the popup with the building it describes.
        BuildingEvents.BuildDestroy.Subscribe(Close);
    }
}
