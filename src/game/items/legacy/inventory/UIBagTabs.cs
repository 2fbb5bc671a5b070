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
        EventDispatcher.Subscribe(EventName.InventoryBagTabs, InventoryBagTabs);
        EventDispatcher.Subscribe(EventName.InventoryBagTabSelect, InventoryBagTabSelect);
    }

    private static void Fill(UIItemTypeTab tab, FilterType filter)
    {
        tab.SetData(
            $"{filter}",
            $"FilterType.{filter}",
            () => EventDispatcher.SendEvent(EventName.InventoryBagTabSelect, filter)
        );
        if (filter == FilterType.Materials && Tutor.isTutorActive)
            TutorMarkedUIObject.AddTo(tab.Object, "Tutorial.Craft.MaterialsTab").SendPointerEvents = true;
    }

    private void InventoryBagTabs(object[] args)
    {
        _shownFilters = [.. args.OfType<FilterType>().Where(_listFilterType.Contains)];
        _listTabs = UIItemTypeTab.Template.Refill(Object, _shownFilters, Fill);
    }

    private void InventoryBagTabSelect(object[] args)
    {
        foreach (var (tab, filter) in _listTabs.Zip(_shownFilters))
            tab.SetSelected(filter == (FilterType)args[0]);
    }
}
