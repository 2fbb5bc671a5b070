/*
 * Builds a picture plate over a resource list, fills both from one item in Init, and leaves it to
 * the list to judge whether the inputs suffice, passing on its state and its event.
 */
namespace Hexhold.Items;

/// <summary>A recipe's product and inputs.</summary>
public sealed class UIRecipeView : Component
{
    private Image _iconItem = null!;
    private UITier _tier = null!;
    private Label _textItemName = null!;
    private UIResourcesList _resourcesList = null!;

    /// <summary>
    /// The title label belongs to the caller; Init overwrites its text.
    /// </summary>
    public static UIRecipeView AddTo(RectObject parent, Label title)
    {
        var root = parent.AddRect("Recipe").Sized(320, 400);
        var (plate, _, icon) = root.AddShowcase(300);
        plate.Anchor(Align.Top);
        return root.Add(
            new UIRecipeView
            {
                _iconItem = icon,
                _tier = plate.AddTier(44).Anchor(Align.Bottom).At(0, 12),
                _textItemName = title,
                _resourcesList = UIResourcesList.AddTo(root).At(0, -146),
            }
        );
    }

    public void Init(ItemBase itemBase)
    {
        (_textItemName.Text, _iconItem.Sprite, _tier.value) = (
            itemBase.info.name,
            itemBase.info.icon,
            itemBase.info.tier
        );
        _resourcesList.Init(itemBase.recipe.inputItems, showNotReady: true);
    }

    public bool GetReady() => _resourcesList.isReady;

    /// <summary>
    /// Handlers add up and none is removed here, so subscribe once, not after each Init.
    /// </summary>
    public void OnReadyChanged(Action action) => _resourcesList.Updated += action;
}
