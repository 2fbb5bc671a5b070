/*
 * Shows the product, the store and the parameters of a building. Init opens the sheet and calls
 * ShowFigures, which renews the parameters and then the store through UpdateStore. The events
 * subscribed in OnCreate repeat one or both of these steps while the popup is open.
 */
namespace Hexhold.WorldScreens;

/// <summary>A building that makes its product from the land.</summary>
public sealed partial class PopupHexProduce : PopupHex
{
    private UIPanelTitleProtect _panelTitle = null!;
    private StoreGauge _progressInStore = null!;
    private UIPanelItemRecipe _panelItemRecipe = null!;
    private UIListParams _listParams = null!;

    public override void Init(Hex hex, bool showStore)
    {
        Open(hex, HexFraming.Near, showStore);
        _panelTitle.Init(Numerals.Level(Built.level), null);
        ShowFigures();
    }

    /// <summary>Villages nearby change them, also while the popup is open.</summary>
    public void ShowFigures()
    {
        if (_hex.OrNull()?.buildMap is { } building)
            _listParams.Init(building, false);
        UpdateStore();
    }

    public void UpdateStore()
    {
        // Without a building that has a recipe, the recipe panel and gauge keep what they last
        // showed.
        if (_hex.OrNull()?.buildMap is not { recipe: { } recipe } building)
            return;
        _panelItemRecipe.Init(recipe);
        _progressInStore.Show(recipe.itemProduce.itemInfo, building.storeAmount, building.storeMax);
        // Comes after Show because IsFull is taken from the gauge.
        _panelItemRecipe.SetOverflow(_progressInStore.IsFull);
    }

    protected override void OnCreate()
    {
        HexEvents.HexStoreChanged.Subscribe(UpdateStore);
        BuildingEvents.BuildStatusChanged.Subscribe(ShowFigures);
    }
}
