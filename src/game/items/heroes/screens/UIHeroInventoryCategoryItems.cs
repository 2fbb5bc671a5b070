/*
 * Shows the arsenal items for one slot type, six cells to a page, under a row of page buttons.
 * Selecting a slot, changing equipment and turning a page all end in SetUpPage, which reads the
 * store afresh, limits the page index, refills the cells and then calls SetupPageButtons. The
 * cells and page buttons are created once in AddTo and reused. currentPageIndex counts from zero,
 * while the numbers on the buttons and those given to ToggleTargetPage count from one.
 */
namespace Hexhold.Items;

/// <summary>The arsenal's items for the selected slot and the shown hero, a page at a time.</summary>
public sealed class UIHeroInventoryCategoryItems : Component
{
    private const int CellCount = 6;
    private const int PageButtonCount = 3;

    private readonly Sprite _activePageButton = Sprites.Get("ui/button_small_blue");
    private readonly Sprite _inactivePageButton = Sprites.Get("ui/button_small_brown");
    private readonly List<PageButton> _pageButtons = [];
    private readonly List<UIHeroInventoryBagItem> _bagItems = [];
    private Label _categoryName = null!;
    private SceneObject _toPrevPage = null!;
    private SceneObject _toNextPage = null!;
    private SceneObject _emptyAdvice = null!;
    private SceneObject _cells = null!;
    private SceneObject _pages = null!;
    private SlotType _category;

    public int currentPageIndex { get; private set; }

    public int numberOfItemsInCategory { get; private set; }

    /// <summary>
    /// Rounds up: 6 items make 1 page and 7 make 2. With no items, -1 / 6 truncates to 0 and the
    /// result is still 1, so PageCount - 1 is a valid index even then.
    /// </summary>
    private int PageCount => (numberOfItemsInCategory - 1) / CellCount + 1;

    public static UIHeroInventoryCategoryItems AddTo(RectObject parent, float width)
    {
        var root = parent.AddPanel("Items", "ui/inset", width, 208);
        var grid = root.Add<UIHeroInventoryCategoryItems>();
        grid._categoryName = root.AddValue("Category", "", TextStyle.Heading, 340, Align.Left)
            .Anchor(Align.TopLeft)
            .At(26, -14);
        var cells = root.AddRow("Cells", 12, UIHeroInventoryBagItem.Size).At(0, -28);
        grid._cells = cells;
        for (var i = 0; i < CellCount; i++)
            grid._bagItems.Add(cells.AddChild(UIHeroInventoryBagItem.Template.Build()));
        var empty = root.AddRect("Advice").At(0, -28);
        empty.AddIcon("Anvil", "ui/anvil", 150).At(-290, 0);
        empty.AddParagraph("Text", "Popup.HeroInventory.Empty", TextStyle.Body, 550, 110, Align.Left).At(84, 0);
        grid._emptyAdvice = empty;

        var pages = root.AddRow("Pages", 10, 56).Anchor(Align.TopRight).At(-22, -10);
        grid._pages = pages;
        grid._toPrevPage = pages.AddPictureButton("Previous", "icons/arrow_left", grid.TogglePrevPage, 52, 52).Object;
        for (var i = 0; i < PageButtonCount; i++)
        {
            var button = pages.AddButton("Page", "", null, UIColor.White, 72, 56);
            grid._pageButtons.Add(new PageButton(button, button.Background, button.Label));
        }
        grid._toNextPage = pages.AddPictureButton("Next", "icons/arrow_right", grid.ToggleNextPage, 52, 52).Object;
        return grid;
    }

    public static string SelectLocalisedStringForSlotType(SlotType slotType) => ItemKit.SlotName(slotType);

    public void EquipSlotSelect(SlotType slot, Item? item) => SetUpPage(slot, resetPage: true);

    /// <summary>
    /// Keeps the page, so putting on an item does not throw the player back to the first one.
    /// </summary>
    public void EquipUpdate() => SetUpPage(_category, resetPage: false);

    public void SetUpPage(SlotType category, bool resetPage)
    {
        _category = category;
        _categoryName.Text = SelectLocalisedStringForSlotType(category);
        var items = WorldStatic.GetArsenalStore(category, PopupHeroInventory.GetCurrentSquad()?.hero);
        numberOfItemsInCategory = items.Count;
        // Needs the new item count, from which PageCount is derived. If the list shrinks to 12
        // items while index 2 is shown, the index drops to 1, the last page.
        currentPageIndex = resetPage ? 0 : Math.Min(currentPageIndex, PageCount - 1);

        // Zip below stops at the shorter side, so cells beyond the last item must be emptied
        // first. With 8 items, index 1 skips 6, fills two cells and leaves four clear.
        ClearAllItems();
        foreach (var (cell, item) in _bagItems.Zip(items.Skip(currentPageIndex * CellCount)))
            cell.SetUpItem(item, null, isShowEquipButton: true);
        _emptyAdvice.SetActive(items.Count == 0);
        _cells.SetActive(items.Count > 0);
        _pages.SetActive(PageCount > 1);
        SetupPageButtons();
    }

    /// <summary>Shows a full window of page numbers, moved no further than it takes to hold the current page.</summary>
    public void SetupPageButtons()
    {
        _toPrevPage.SetActive(PageCount > 1);
        _toNextPage.SetActive(PageCount > 1);
        var current = currentPageIndex + 1;
        // Starts from the first number shown last time and shifts only if the current page falls
        // outside. With 5 pages and 1 to 3 shown, going to page 4 gives 2 to 4; going back to 3
        // then leaves the window where it is.
        var first = Math.Clamp(_pageButtons[0].GetPageNum(), current - PageButtonCount + 1, current);
        // Keeps the window within the real pages: 5 pages allow a start of at most 3, and 2 pages
        // only a start of 1.
        first = Math.Clamp(first, 1, Math.Max(1, PageCount - PageButtonCount + 1));

        TurnOffPageButtons();
        // The range ends at the last page, so with 2 pages the third button gets no number and
        // stays as TurnOffPageButtons left it.
        foreach (var (button, page) in _pageButtons.Zip(Enumerable.Range(first, PageCount - first + 1)))
        {
            button.Init(page);
            button.SetupButton(() => ToggleTargetPage(page));
            button.SetButtonSprite(page == current ? _activePageButton : _inactivePageButton);
        }
    }

    /// <summary>
    /// Index plus one is the current page's number, hence plus two for the next. Past the end,
    /// SetUpPage brings the index back to the last page.
    /// </summary>
    public void ToggleNextPage() => ToggleTargetPage(currentPageIndex + 2);

    /// <summary>
    /// The zero-based index equals the previous page's number. On the first page it is 0, which
    /// ToggleTargetPage raises to index 0.
    /// </summary>
    public void TogglePrevPage() => ToggleTargetPage(currentPageIndex);

    public void ToggleTargetPage(int pageNum)
    {
        currentPageIndex = Math.Max(pageNum - 1, 0);
        SetUpPage(_category, resetPage: false);
    }

    public void ClearAllItems() => _bagItems.ForEach(cell => cell.ClearItem());

    public void TurnOffPageButtons() => _pageButtons.ForEach(button => button.ToggleButton(false));

    protected override void OnCreate()
    {
        ClearAllItems();
        HeroEvents.EquipSlotSelect.Subscribe(EquipSlotSelect);
        HeroEvents.EquipUpdate.Subscribe(EquipUpdate);
    }
}
