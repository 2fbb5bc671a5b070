/*
 * Shows one recipe card, either with its inputs or with the progress towards unlocking it, and
 * starts the craft on a click. Init compares the player's crafted count with the unlock amount and
 * fills one of the two views; IsLocked is then read from the unlock view itself. Readiness is
 * worked out again whenever the resource list reports an update. RecipeCraft repeats these checks
 * before it hides the list and sends the request.
 */
namespace Hexhold.Items;

/// <summary>One recipe: its inputs, or how far it is from being unlocked.</summary>
public sealed class UIRecipeItem : Component
{
    public static readonly Template<UIRecipeItem> Template = new(Build);

    private Label _labelName = null!;
    private Label _labelHero = null!;
    private Image _icon = null!;
    private UITier _tier = null!;
    private UIResourcesList _resourcesList = null!;
    private SceneObject _backNotReady = null!;
    private Label _labelCraftingCount = null!;
    private UIUnlockCraftItem _unlockCraftItem = null!;
    private KitButton _buttonCraft = null!;
    private ItemBase _itemBase = null!;
    private Hex? _hexAnvil;

    /// <summary>
    /// The active flag of the unlock view is the one record of the lock, so Init has to settle that
    /// view before anything asks.
    /// </summary>
    private bool IsLocked => _unlockCraftItem.Object.ActiveSelf;

    /// <summary>
    /// True for the single item the tutorial wants crafted, while the tutorial is active and lets
    /// it be made without the real resources.
    /// </summary>
    private bool IsGivenByTutorial =>
        Tutor.isTutorActive
        && TutorGameAgent.isAllowedCraftWithFakeResources
        && _itemBase.ID == TutorGameAgent.GetCraftItemBaseID();

    public void Init(ItemBase itemBase, Hex? hexAnvil, int itemCraftingCount)
    {
        (_itemBase, _hexAnvil) = (itemBase, hexAnvil);
        Object.Name = $"Recipe{itemBase.ID}";
        (_labelName.Text, _icon.Sprite, _tier.value) = (itemBase.info.name, itemBase.info.icon, itemBase.info.tier);
        _labelHero.Text = ItemKit.WearerOf(itemBase);

        var unlock = itemBase.recipe.unlockItem;
        var crafted = GameManager.User.GetCraftedItemCount(unlock.baseID);
        // Cards are refilled, so a lock left over from an earlier recipe must be cleared before
        // the new one is judged.
        _unlockCraftItem.Object.SetActive(false);
        // With an unlock amount of 3, two crafted items leave the recipe locked and the third
        // opens it. An amount of 0 is met from the start.
        if (crafted < unlock.GetAmount())
            _unlockCraftItem.Init(unlock, crafted);
        else
            ShowInputs();
        _resourcesList.Object.SetActive(!IsLocked);
        ShowWhetherReady();
        _labelCraftingCount.Text = $"x{itemCraftingCount}";
        // The parent is the pill behind the number, so the whole badge disappears when the recipe
        // is locked or no anvil is making the item.
        _labelCraftingCount.Object.Parent!.SetActive(!IsLocked && itemCraftingCount > 0);

        TutorMarkedUIObject.Mark(
            this,
            IsLocked ? null : $"PopupCraft.PanelRecipes.Item.{itemBase.ID}",
            "UIRecipeItem: TutorMarkedUIObject not found in children"
        );
    }

    public void RecipeCraft()
    {
        if (IsLocked)
            return;
        // The note about missing resources appears after a failed click, not beforehand; the gray
        // button is the earlier hint.
        _backNotReady.SetActive(!_resourcesList.isReady);
        if (!_resourcesList.isReady)
            return;
        // The tutorial's inputs are handed over before the request goes out, because crafting has
        // to be paid for from the player's own goods.
        if (IsGivenByTutorial)
            TutorGameAgent.GiveResources(_itemBase.recipe.inputItems);
        ForgeEvents.CraftRecipesListHide.Send();
        ForgeEvents.CraftCreate.Send(_hexAnvil, _itemBase);
    }

    public void RecipeInfo() => PopupManager.ShowPopup<PopupRecipeInfo>().Init(_itemBase, !IsLocked);

    private static UIRecipeItem Build()
    {
        var root = new RectObject("Recipe").Sized(336, 560);
        root.AddImage("Card", "ui/card").Stretch();
        var view = root.Add<UIRecipeItem>();
        view._labelName = root.AddValue("Name", "", TextStyle.Heading with { Size = 30 }, 296).At(0, 238);
        view._labelHero = root.AddValue("Hero", "", TextStyle.Small, 296).At(0, 204);
        (var plate, _, view._icon) = root.AddShowcase(190);
        plate.At(0, 86).Clickable(view.RecipeInfo);
        view._tier = plate.AddTier(36).Anchor(Align.Bottom).At(0, 8);
        root.AddRoundButton("Info", "icons/info", view.RecipeInfo, 62).At(104, 160);
        view._labelCraftingCount = root.AddPanel("Crafting", "ui/pill", 84, 52)
            .At(-104, 160)
            .AddValue("Count", "", TextStyle.Light, 64)
            .At(0, 2);
        view._resourcesList = UIResourcesList.AddTo(root).At(0, -76);
        // The list may change while the card is open, and the button colour has to follow it.
        view._resourcesList.Updated += view.ShowWhetherReady;
        view._unlockCraftItem = UIUnlockCraftItem.AddTo(root).At(0, -88);
        view._backNotReady = root.AddText(
                "NotReady",
                "Popup.Craft.NotReady",
                TextStyle.Small with
                {
                    Color = Theme.BadInk,
                },
                296
            )
            .At(0, -150)
            .Hidden()
            .Object;
        view._buttonCraft = root.AddButton("Craft", "Popup.Craft.Craft", view.RecipeCraft, UIColor.Green, 280, 88)
            .At(0, -214);
        TutorMarkedUIObject.AddTo(view._buttonCraft.Object);
        return view;
    }

    private void ShowWhetherReady()
    {
        var isReady = !IsLocked && _resourcesList.isReady;
        _buttonCraft.View.color = isReady ? UIColor.Green : UIColor.Gray;
        // This can only remove the note; putting it up is left to RecipeCraft.
        if (isReady)
            _backNotReady.SetActive(false);
    }

    private void ShowInputs()
    {
        // The flag is shared, so it is raised just for this one Init and lowered right after; left
        // on, it would also affect lists filled later. For other recipes it is false throughout.
        TutorGameAgent.isFakeResourcesForCraft = IsGivenByTutorial;
        _resourcesList.Init(_itemBase.recipe.inputItems, showNotReady: true);
        TutorGameAgent.isFakeResourcesForCraft = false;
    }
}
