/*
 * Fills a building card and carries out its buttons. SetData writes the shared description, then
 * either the cost or the progress towards unlocking, depending on which parts the card's layout
 * created. The buttons use the definition that SetData stored, so it has to run before they are
 * pressed.
 */
namespace Hexhold.WorldScreens;

/// <summary>One card of the building list: what the building does, and its cost or its way to being unlocked.</summary>
public sealed partial class UIBuildItem : Component
{
    private Label _labelName = null!;
    private Label _labelDesc = null!;
    private Image _icon = null!;
    private SceneObject _recipe = null!;
    private Image _recipeIconIn = null!;
    private SceneObject _arrow = null!;
    private Image _recipeIconOut = null!;
    /// <summary>
    /// Null except on an unlocked card, as _progressUnlock is except on a locked one; SetData tells
    /// the faces apart by this.
    /// </summary>
    private UIResourcesList? _resourcesList;
    private SceneObject _labelUnlock = null!;
    private UIProgressBar? _progressUnlock;
    private UIButton _buttonUnlock = null!;
    private BuildBase _buildBase = null!;

    public void SetData(BuildBase buildBase, int amountUnlock, float amountNeed)
    {
        _buildBase = buildBase;
        Object.Name = $"{buildBase.type}";
        _labelName.Text = buildBase.name;
        // A definition without levels has no picture, recipe or cost to show, so the card stops at
        // its name.
        if (buildBase.levels is not [var firstLevel, ..])
            return;

        _icon.Sprite = firstLevel.image;
        var isProducer = buildBase.group == BuildingGroup.Economics;
        _labelDesc.Enabled = !isProducer;
        _labelDesc.Text = buildBase.desc;
        ShowRecipe(isProducer ? firstLevel.GetItemBaseProduce() : null);

        if (_resourcesList != null)
        {
            _resourcesList.Init(firstLevel.constructionResources, false);
        }
        else if (_progressUnlock != null)
        {
            // Reaching the exact number is enough: with 12 needed, 11 held shows the bar and 12
            // shows the button.
            var isReached = amountNeed <= amountUnlock;
            _labelUnlock.SetActive(!isReached);
            _progressUnlock.Object.SetActive(!isReached);
            _buttonUnlock.Object.SetActive(isReached);
            _progressUnlock.ShowShare(amountUnlock, amountNeed);
        }
    }

    /// <summary>
    /// Records the unlock before sending the event, because the redraw asks the user's unlocks
    /// which face to make. That redraw clears the list's cards, this one among them.
    /// </summary>
    public void BuildUnlock()
    {
        GameManager.User.AddUnlockBuild(_buildBase.ID);
        BuildingEvents.UpdateListBuilds.Send();
    }

    public void BuildConstruction()
    {
        // Checked before anything closes, so a refusal leaves the list open.
        if (!HexRules.RequireBuilder())
            return;
        PopupManager.ClosePopups<PopupBuildingList>();
        PopupManager.ClosePopups<PopupHexFree>();
        PopupManager.ClosePopups<HUDHexInfo>();
        BuildingEvents.BuildingConstructionStart.Send(_buildBase);
    }

    public void BuildInfo() => PopupManager.ShowPopup<PopupMessage>().Init(_buildBase.name, _buildBase.desc, null);

    /// <summary>
    /// Null hides the whole row. A product without inputs shows only its own icon, and one with
    /// several shows just the first of them.
    /// </summary>
    private void ShowRecipe(ItemBase? product)
    {
        _recipe.SetActive(product != null);
        var input = product?.recipe.inputItems.FirstOrDefault();
        _arrow.SetActive(input != null);
        _recipeIconIn.Object.Parent!.SetActive(input != null);
        _recipeIconIn.Sprite = input?.itemInfo.icon;
        _recipeIconOut.Sprite = product?.info.icon;
    }
}
