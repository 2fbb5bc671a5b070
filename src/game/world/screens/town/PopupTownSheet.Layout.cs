namespace Hexhold.WorldScreens;

public abstract partial class PopupTownSheet
{
    /// <summary>Low enough for the two lists of a barracks under construction to fit the screen.</summary>
    private const float RowHeight = 37;

    /// <summary>Adds the building's parameters, those of its units, and its ability's charges.</summary>
    private protected void AddFacts(RectObject page)
    {
        _labelParams = page.AddSection("ParamsTitle", "Building");
        _listParams = UIListParams.AddTo(page, rowHeight: RowHeight);
        var units = page.AddColumn("Units", 12, MapKit.PageWidth);
        units.AddSection("Title", "Town.Warriors");
        _listUnitParams = UIListParams.AddTo(units, rowHeight: RowHeight);
        _panelAbilityProduction = UIPanelAbilityProduction.AddTo(page, AddAbilityForAsd);
    }
}
