/*
 * Shows the start of a store's abilities in three cells that can be dragged from. Init hands the
 * store to the cells but draws nothing; the cells are filled when an InventoryUpdate event
 * arrives. Moves are made by the InventoryEngine, which finds the store through the cell.
 */
namespace Hexhold.Items;

/// <summary>The first three abilities of a paged store.</summary>
public sealed class UIPanelAbilities : Component
{
    private const int CellCount = 3;

    public static readonly Template<UIPanelAbilities> Template = new(Build);

    private List<UIInventoryCell> _cells = [];
    private KitButton _buttonDis = null!;
    private ContainerItems_Old? _abilities;

    public void Init(ContainerItems_Old abilities)
    {
        _abilities = abilities;
        // InventoryEngine.Accepts refuses a cell without a container, so nothing can be dropped
        // here before this.
        _cells.ForEach(cell => cell.containerItemsOld = abilities);
    }

    public void InventoryUpdate()
    {
        // Asks for page 0 with a page size of 3, so the items line up with the cell indexes 0 to 2
        // given in Build. Before Init the list is empty and no cell is touched.
        foreach (var (cell, item) in _cells.Zip(_abilities?.GetItemsByFilter(FilterType.Abilities, 0, CellCount) ?? []))
            cell.SetData(item, null);
    }

    protected override void OnCreate()
    {
        // The button is built without an action, so it is disabled from the start.
        _buttonDis.interactable = false;
        InventoryEvents.InventoryUpdate.Subscribe(InventoryUpdate);
    }

    private static UIPanelAbilities Build()
    {
        var root = new RectObject("Abilities").Sized(440, 290);
        root.AddImage("Plate", "ui/navy").Stretch();
        root.AddText("Title", "FilterType.Abilities", TextStyle.Gold, 400).At(0, 106);
        var row = root.AddRow("Cells", 14, 108).At(0, 20);
        return root.Add(
            new UIPanelAbilities
            {
                _cells =
                [
                    .. Enumerable.Range(0, CellCount).Select(i => DraggableCell.AddTo(row, PanelType.Abilities, i)),
                ],
                _buttonDis = root.AddButton("Dismantle", "Bag.Dismantle", null, UIColor.Orange, 280, 66).At(0, -86),
            }
        );
    }
}
