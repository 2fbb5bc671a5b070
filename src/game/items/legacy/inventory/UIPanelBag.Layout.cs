/*
 * Builds the bag's panel: tabs on top, a grid of sixteen cells, a row of page indicators and a
 * sort button. Cells and indicators are added to their lists in rising order, because the paging
 * code takes a list position as the cell's offset or the page's number. Clicks on indicators
 * travel as events, while the sort button calls the bag directly.
 */
namespace Hexhold.Items;

public sealed partial class UIPanelBag
{
    public static readonly Template<UIPanelBag> Template = new(Build);

    private static UIPanelBag Build()
    {
        var root = new RectObject("Bag").Sized(640, 720);
        var bag = root.Add(new UIPanelBag { _spriteBackRecipe = Sprites.Get("ui/parchment") });
        UIBagTabs.AddTo(root, FilterType.Equipment, FilterType.Materials, FilterType.Abilities).Anchor(Align.Top);
        var plate = root.AddPanel("Plate", "ui/inset", 640, 660).Anchor(Align.Bottom);
        var grid = plate.AddRect("Cells").Sized(512, 512).Anchor(Align.Top).At(0, -28);
        // Four cells of 119 and three gaps of 12 make 476 + 36 = 512, the exact size of the grid,
        // and sixteen cells fill four rows.
        grid.Add(
            new GridLayout
            {
                CellSize = new(119),
                Spacing = new(12),
                Columns = 4,
            }
        );
        for (var i = 0; i < PAGE_SIZE; i++)
            bag._cells.Add(DraggableCell.AddTo(grid, PanelType.Bag, i));

        var pages = plate.AddRow("Pages", 4, 64).Anchor(Align.BottomLeft).At(60, 28);
        for (var page = 0; page < PAGE_COUNT; page++)
            bag.AddIndicator(pages, page);
        plate.AddButton("Sort", "Bag.Sort", bag.SortItems, UIColor.Blue, 230, 66).Anchor(Align.BottomRight).At(-62, 26);
        return bag;
    }

    private void AddIndicator(RectObject row, int page)
    {
        var root = row.AddRect($"Page{page}").Sized(64, 64).Solid();
        var select = root.AddDisc("Select", 60, Theme.Navy);
        root.AddImage("Empty", "ui/pip_off").Sized(42, 42);
        // The fill starts hidden and appears when UpdateBag finds something on the page.
        _pageIndexes.Add((root, root.AddImage("Fill", "ui/pip_on").Sized(42, 42).Hidden().Object, select.Object));
        root.Clickable(() => InventoryEvents.InventoryPageSelect.Send(page));
        // Entering an indicator calls the bag directly, and MousePageSelect ignores it unless the
        // button is held, so mere hovering turns no page.
        root.Add<PointerRelay>().Enter += _ => MousePageSelect(page);
    }
}
