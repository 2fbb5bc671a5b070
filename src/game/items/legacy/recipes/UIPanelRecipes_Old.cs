/*
 * Builds a row of slot tabs above a scrolling list and tracks the chosen tab. A click on a tab
 * only sends ForgeEvents.CraftTabSelect; the panel hears that event itself, stores the slot and
 * marks the tabs. Entries come in through AddEntry and are not touched by a change of tab.
 */
namespace Hexhold.Items;

/// <summary>A list of recipes under tabs of slots. It only notes the tab: its owner chooses the entries.</summary>
public sealed class UIPanelRecipes_Old : Component
{
    /// <summary>
    /// The tabs are built in this order and later paired with it by position.
    /// </summary>
    private static readonly SlotType[] Slots = [SlotType.Head, SlotType.Chest, SlotType.RightHand];

    private SceneObject _rootItems = null!;
    private UIItemTypeTab[] _tabsItems = [];

    public SlotType slotType { get; private set; }

    public static UIPanelRecipes_Old AddTo(RectObject parent)
    {
        var root = parent.AddRect("Recipes").Sized(650, 672);
        var tabs = root.AddRow("Tabs", 6, 60).Anchor(Align.Top);
        foreach (var slot in Slots)
            tabs.Holding(UIItemTypeTab.Template.Build())
                .SetData($"{slot}", $"SlotType.{slot}", () => ForgeEvents.CraftTabSelect.Send(slot));
        var list = root.AddPanel("Plate", "ui/inset", 650, 612).Anchor(Align.Bottom).AddScrollList("List", 620, 590);
        return root.Add(new UIPanelRecipes_Old { _rootItems = list.Content });
    }

    public void Init() { }

    public void UpdateItems() { }

    /// <summary>An entry without a material cannot be selected.</summary>
    public UIRecipeItem_Old AddEntry(Item? material)
    {
        var entry = UIRecipeItem_Old.Template.Instantiate(_rootItems);
        // Set before the caller can run SetData, which copies the material into the entry's cell.
        entry._itemMaterial = material;
        return entry;
    }

    protected override void OnCreate()
    {
        // Hidden tabs count too, since leaving one out would shift the later tabs onto the wrong
        // slots.
        _tabsItems = GetAllInChildren<UIItemTypeTab>(includeInactive: true);
        ForgeEvents.CraftTabSelect.Subscribe(CraftTabSelect);
    }

    private void CraftTabSelect(SlotType chosen)
    {
        slotType = chosen;
        foreach (var (tab, slot) in _tabsItems.Zip(Slots))
            tab.SetSelected(slot == slotType);
    }
}
