/*
 * Keeps a row of filter tabs in step with the inventory events. InventoryBagTabs offers filters,
 * and the bar makes tabs for those it was built with. A click on a tab only sends
 * InventoryBagTabSelect; the bar marks the tab when that event comes back, and UIPanelBag changes
 * its filter on the same event.
 */
namespace Hexhold.Items;

/// <summary>The tabs over a bag, one for each of the offered filters that this bar may show.</summary>
public sealed class UIBagTabs : Component
{
    private FilterType[] _listFilterType = [];
    private FilterType[] _shownFilters = [];
    private List<UIItemTypeTab> _listTabs = [];

    public static UIBagTabs AddTo(RectObject parent, params FilterType[] filters) =>
        parent.AddRow("Tabs", 6, 60).Add(new UIBagTabs { _listFilterType = filters });

    protected override void OnCreate()
    {
        InventoryEvents.InventoryBagTabs.Subscribe(InventoryBagTabs);
        InventoryEvents.InventoryBagTabSelect.Subscribe(InventoryBagTabSelect);
    }

    private static void Fill(UIItemTypeTab tab, FilterType filter)
    {
        tab.SetData($"{filter}", $"FilterType.{filter}", () => InventoryEvents.InventoryBagTabSelect.Send(filter));
        if (filter == FilterType.Materials && Tutor.isTutorActive)
            TutorMarkedUIObject.AddTo(tab.Object, "Tutorial.Craft.MaterialsTab").SendPointerEvents = true;
    }

    private void InventoryBagTabs(FilterType[] filters)
    {
        // The order is that of the offer, not of the bar: Abilities, Craft, Equipment offered to a
        // bar for Equipment and Abilities gives Abilities, then Equipment.
        _shownFilters = [.. filters.Where(_listFilterType.Contains)];
        _listTabs = UIItemTypeTab.Template.Refill(Object, _shownFilters, Fill);
    }

    private void InventoryBagTabSelect(FilterType chosen)
    {
        // Tabs and filters are paired by position, so both lists must come from the same
        // InventoryBagTabs call. A filter without a tab here leaves all tabs unselected.
        foreach (var (tab, filter) in _listTabs.Zip(_shownFilters))
            tab.SetSelected(filter == chosen);
    }
}
