/*
 * Puts a round icon button with a plus on a parent; a click on it opens the purchase popup for the
 * ability's base ID.
 */
namespace Hexhold.WorldScreens;

/// <summary>The way to buy charges of one ability.</summary>
public sealed class UIViewerAbility : UIViewer
{
    private Item? _item;

    public override Item? Item => _item;

    /// <summary>
    /// The button shows no amount, so there is no value to refresh.
    /// </summary>
    public override void UpdateValueImmediately() { }

    public void ShowBuyAbility()
    {
        if (_item != null)
            PopupManager.ShowPopup<PopupBuyAbility>().Init(_item.baseID);
    }

    public static UIViewerAbility AddTo(RectObject parent, Item ability)
    {
        var button = parent.AddRoundButton("Ability", "ui/clear", null);
        button.Icon.Sprite = ability.itemInfo.icon;
        button.Face.AddIcon("Plus", "ui/plus", 40).Anchor(Align.BottomRight);
        var viewer = button.Object.Add(new UIViewerAbility { _item = ability });
        button.Clicked += viewer.ShowBuyAbility;
        return viewer;
    }
}
