/*
 * Builds a working inventory out of a bag, an ability panel, four hero cells and a tool layer,
 * joined by the static InventoryEvents. Open creates the panels, then fills the two stores, and
 * then announces tabs, selected tab and update in that order. The update makes ShowHero fill the
 * hero's cells. While an item is dragged, the stage asks the engine whether the cell under the
 * pointer accepts it and shows the answer on a frame.
 */
namespace Hexhold.Journeys;

/// <summary>The screen that the paged inventory never got: a bag, a hero's cells and the abilities, under the tool layer.</summary>
internal sealed class InventoryStage : Component
{
    public readonly ContainerItems_Old BagItems = new(),
        HeroItems = new() { currentFilter = FilterType.Equipment };

    private readonly InventoryEngine _engine = new();
    private readonly List<UIInventoryCell> _heroCells = [];
    /// <summary>
    /// Null until the first item is selected. ShowReadyFrame relies on a selection coming before a
    /// drag.
    /// </summary>
    private UICellReady? _ready;

    public UIPanelBag Bag { get; private set; } = null!;

    public static InventoryStage Open(RectObject board, List<Item> items)
    {
        var stage = board.Add<InventoryStage>();
        stage.Bag = UIPanelBag.Template.Instantiate(board).At(380, 0);
        var abilities = UIPanelAbilities.Template.Instantiate(board).At(-380, -200);
        var hero = board.AddPanel("Hero", "ui/navy", 580, 180).At(-380, 210).AddRow("Cells", 16, 108);
        foreach (
            var (i, slot) in ((SlotType[])[SlotType.RightHand, SlotType.Head, SlotType.Close, SlotType.Feet]).Index()
        )
        {
            // The place in the row becomes the cell's index, by which ShowHero reads the store:
            // RightHand 0, Head 1, Close 2, Feet 3. The Feet cell gets no container, so the stage
            // also covers a cell without one.
            var cell = DraggableCell.AddTo(hero, PanelType.Hero, i);
            (cell.slotType, cell.containerItemsOld) = (slot, slot == SlotType.Feet ? null : stage.HeroItems);
            stage._heroCells.Add(cell);
        }
        UIPanelTools.Template.Instantiate(board);

        // The panels must bear with events that come before they have a store.
        InventoryEvents.InventoryBagTabSelect.Send(FilterType.Materials);
        InventoryEvents.InventoryPageSelect.Send(1);
        InventoryEvents.InventoryState.Send(InventoryState.Hero);

        // The list must be in place before Init runs and before the panels are given the store.
        stage.BagItems.listItems = items;
        stage.BagItems.Init();
        stage.HeroItems.Init();
        stage.Bag.Init(stage.BagItems);
        abilities.Init(stage.BagItems);
        InventoryEvents.InventoryBagTabs.Send([
            FilterType.Equipment,
            FilterType.Recipes,
            FilterType.Materials,
            FilterType.Abilities,
        ]);
        // Replaces the Materials filter sent above with the one that the engine holds for the bag.
        InventoryEvents.InventoryBagTabSelect.Send(InventoryEngine.GetFilterType(PanelType.Bag));
        InventoryEvents.InventoryUpdate.Send();
        return stage;
    }

    protected override void OnCreate()
    {
        InventoryEvents.InventoryUpdate.Subscribe(ShowHero);
        InventoryEvents.InventoryItemSelected.Subscribe(KeepReadyFrame);
        InventoryEvents.InventoryItemOver.Subscribe(ShowReadyFrame);
    }

    /// <summary>
    /// The engine lives as long as the stage, and a new stage makes its own.
    /// </summary>
    protected override void OnDestroy() => _engine.Dispose();

    private void ShowHero() =>
        _heroCells.ForEach(cell => cell.SetData(HeroItems.GetItemByIndex(FilterType.Equipment, cell.index), null));

    private void KeepReadyFrame(UIInventoryCell cell, UICellReady frame) => _ready = frame;

    private void ShowReadyFrame(UIInventoryCell cell)
    {
        if (_engine.dragItem is not null)
            _ready!.SetReady(cell, _engine.Accepts(cell));
    }
}
