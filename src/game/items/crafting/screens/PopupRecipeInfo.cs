/*
 * Shows one recipe in detail and lets the player start it from there. Init fills the views and
 * sets the button colour, which is refreshed when the recipe view reports a change or when a craft
 * completes. A click that passes CanCraft closes the popup, hides the recipe list and sends the
 * craft request. The odds are worked out once in Build, since they do not depend on the recipe;
 * Init only puts the item's icon into their frames.
 */
namespace Hexhold.Items;

/// <summary>What a recipe may yield, from its weakest roll to its best, and how long it takes.</summary>
public sealed class PopupRecipeInfo : PopupBase
{
    public static readonly Template<PopupRecipeInfo> Template = new(Build);

    private const float FactsWidth = 640;

    private readonly List<Image> _outcomes = [];
    private Label _description = null!;
    private UIRecipeView _recipeView = null!;
    private UIListParams _listParams = null!;
    private UIButton _buttonCraft = null!;
    private Label _labelTime = null!;
    private ItemBase _itemBase = null!;
    private bool _isReady;

    /// <summary>
    /// Two separate conditions: the recipe is unlocked, and the recipe view reports ready. The
    /// button colour and the click both ask here, so they cannot disagree.
    /// </summary>
    private bool CanCraft => _isReady && _recipeView.GetReady();

    public void Init(ItemBase itemBase, bool isReady)
    {
        (_itemBase, _isReady) = (itemBase, isReady);
        // The recipe view must be filled before ShowWhetherReady runs, because CanCraft asks it
        // for its state.
        _recipeView.Init(itemBase);
        _listParams.Init(itemBase);
        _description.Text = ItemKit.Describe(itemBase);
        _outcomes.ForEach(outcome => outcome.Sprite = itemBase.info.icon);
        _labelTime.Text = Helper.ConvertDateTo_HHMMSS(itemBase.recipe.time);
        ShowWhetherReady();
        _recipeView.OnReadyChanged(ShowWhetherReady);
    }

    public void CraftButtonClicked()
    {
        // A gray button still receives clicks, so the condition is checked again here.
        if (!CanCraft)
            return;
        Close();
        ForgeEvents.CraftRecipesListHide.Send();
        // No anvil is named, as this popup is not told which one the player came from.
        ForgeEvents.CraftCreate.Send(null, _itemBase);
    }

    protected override void OnCreate() => ForgeEvents.CraftComplete.Subscribe(LookWhetherUnlocked);

    private static PopupRecipeInfo Build()
    {
        var window = PopupWindow.Framed<PopupRecipeInfo>("", 1120, 830);
        var (popup, _, body) = window;
        popup._recipeView = UIRecipeView.AddTo(body, window.Title).Anchor(Align.TopLeft).At(10, -6);
        popup._description = body.AddParagraph("About", "", TextStyle.Small, 330, 150)
            .Anchor(Align.TopLeft)
            .At(5, -400);
        var facts = body.AddColumn("Facts", 14, FactsWidth).Anchor(Align.TopRight).At(-10, -6);
        facts.AddSection("OddsTitle", "Popup.Craft.Odds", FactsWidth);
        popup.AddOdds(facts.AddPanel("Odds", "ui/navy", FactsWidth, 196));
        facts.AddSection("Range", "Popup.Craft.Range", FactsWidth);
        popup._listParams = UIListParams.AddTo(facts, FactsWidth, 62);
        popup._labelTime = body.AddCounter("Time", "icons/clock", 260, 64).Anchor(Align.BottomLeft).At(46, 22).label;
        popup._buttonCraft = body.AddButton("Craft", "Popup.Craft.Craft", popup.CraftButtonClicked)
            .Anchor(Align.BottomRight)
            .At(-160, 4)
            .View;
        return popup;
    }

    /// <summary>An anvil may finish the last item that was needed while the popup is open.</summary>
    private void LookWhetherUnlocked()
    {
        // The flag can only be switched on here: a recipe that Init was told is unlocked stays so.
        _isReady |= GameManager.User.HasUnlocked(_itemBase);
        ShowWhetherReady();
    }

    private void ShowWhetherReady() => _buttonCraft.color = CanCraft ? UIColor.Green : UIColor.Gray;

    /// <summary>The item in the frame of each rareness, over the chance of that roll.</summary>
    private void AddOdds(RectObject plate)
    {
        var row = plate.AddRow("Outcomes", 14, 104).At(0, 24);
        // Every roll from 1 to 100 is sorted into its rareness, so the count is already the
        // percentage: a rareness that 5 rolls lead to shows 5%. Cells follow the lowest roll of
        // each rareness, and one that no roll reaches gets no cell.
        foreach (var (rareness, percent) in Enumerable.Range(1, 100).CountBy(Item.RarenessOfRoll))
        {
            var cell = row.AddPanel($"{rareness}", "ui/cell_0", 104, 104);
            cell.Require<Image>().Sprite = ItemKit.FrameOf(rareness);
            _outcomes.Add(cell.AddIcon("Icon", null, 80).At(0, 2));
            cell.AddValue("Chance", $"{percent}%", TextStyle.Light with { Color = ItemKit.LightOf(rareness) }, 104)
                .At(0, -80);
        }
    }
}
