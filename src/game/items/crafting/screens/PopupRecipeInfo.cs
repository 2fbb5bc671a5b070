namespace Hexhold.Items;

/// <summary>What a recipe may yield, from its weakest roll to its best, and how long it takes.</summary>
public sealed class PopupRecipeInfo : PopupBase
{
    public static readonly Template<PopupRecipeInfo> Template = new(Build);

    private UIRecipeView _recipeView = null!;
    private UIListParams _listParams = null!;
    private UIButton _buttonCraft = null!;
    private Label _labelTime = null!;
    private ItemBase _itemBase = null!;
    private bool _isReady;

    private bool CanCraft => _isReady && _recipeView.GetReady();

    public void Init(ItemBase itemBase, bool isReady)
    {
        (_itemBase, _isReady) = (itemBase, isReady);
        _recipeView.Init(itemBase);
        _listParams.Init(itemBase);
        _labelTime.Text = Helper.ConvertDateTo_HHMMSS(itemBase.recipe.time);
        if (!CanCraft)
            _buttonCraft.color = UIColor.Gray;
    }

    public void CraftButtonClicked()
    {
        if (!CanCraft)
            return;
        Close();
        EventDispatcher.SendEvent(EventName.CraftRecipesListHide);
        EventDispatcher.SendEvent(EventName.CraftCreate, null, _itemBase);
    }

    private static PopupRecipeInfo Build()
    {
        var window = PopupWindow.Framed<PopupRecipeInfo>("", 1080, 680);
        var (popup, _, body) = window;
        popup._recipeView = UIRecipeView.AddTo(body, window.Title).Anchor(Align.TopLeft).At(10, -6);
        body.AddSection("Range", "Popup.Craft.Range").Rect.Parent!.Anchor(Align.TopRight).At(-10, -6);
        popup._listParams = UIListParams.AddTo(body).Anchor(Align.TopRight).At(-10, -62);
        popup._labelTime = body.AddCounter("Time", "icons/clock", 260, 64).Anchor(Align.BottomLeft).At(46, 22).label;
        popup._buttonCraft = body.AddButton("Craft", "Popup.Craft.Craft", popup.CraftButtonClicked)
            .Anchor(Align.BottomRight)
            .At(-140, 4)
            .View;
        return popup;
    }
}
