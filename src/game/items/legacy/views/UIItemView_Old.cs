/*
 * Builds a fixed layout once in AddTo and refills it through Set, so one view can show different
 * items in turn.
 */
namespace Hexhold.Items;

/// <summary>An item's icon and name on the colour of its rareness.</summary>
public sealed class UIItemView_Old : Component
{
    private Image _icon = null!;
    private Image _rareBack = null!;
    private Label _name = null!;

    public static UIItemView_Old AddTo(RectObject parent)
    {
        var root = parent.AddRect("ItemView").Sized(260, 170);
        return root.Add(
            new UIItemView_Old
            {
                _rareBack = root.AddImage("Rareness", "ui/rounded").Sized(124, 124).Anchor(Align.Top),
                _icon = root.AddIcon("Icon", null, 100).Anchor(Align.Top).At(0, -12),
                _name = root.AddValue("Name", "", TextStyle.Body, 260).Anchor(Align.Bottom),
            }
        );
    }

    public void Set(Item? item)
    {
        // With no item the three parts are switched off and keep their old content, while the root
        // stays enabled at its 260 by 170 size. The same flag must turn them on again before a
        // later item can be seen.
        _icon.Enabled = _rareBack.Enabled = _name.Enabled = item is not null;
        if (item is not null)
            (_icon.Sprite, _rareBack.Color, _name.Text) = (
                item.itemInfo.icon,
                GameSettings.GetCellColorRare(item.rarenessType),
                item.itemInfo.name
            );
    }
}
