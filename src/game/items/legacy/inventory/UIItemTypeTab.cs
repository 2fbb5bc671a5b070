/*
 * Draws a tab and runs the action it was last given when clicked. SetData sets the name, caption
 * and action, while SetSelected alone changes the look, so the row's owner decides which tab is
 * on.
 */
namespace Hexhold.Items;

/// <summary>One tab of a row that chooses a kind of item.</summary>
public sealed class UIItemTypeTab : Component
{
    public static readonly Template<UIItemTypeTab> Template = new(Build);

    public HeroEquipmentType slotType;

    private Image _face = null!;
    private Label _caption = null!;
    private Action? _onClick;

    public void SetData(string name, string captionKey, Action onClick) =>
        (Object.Name, _caption.Key, _onClick) = (name, captionKey, onClick);

    public void SetSelected(bool isSelected)
    {
        _face.Sprite = Sprites.Get(isSelected ? "ui/tab_on" : "ui/tab_off");
        _caption.Styled((isSelected ? TextStyle.Light : TextStyle.Body) with { Size = 24 });
    }

    private static UIItemTypeTab Build()
    {
        var root = new RectObject("Tab").Sized(196, 60).Solid();
        var tab = root.Add(
            new UIItemTypeTab
            {
                _face = root.AddImage("Face", "ui/tab_off").Stretch(),
                _caption = root.AddText("Label", "", TextStyle.Body, 180),
            }
        );
        // Gives the caption its size of 24 as well, so a new tab matches one that has been
        // switched.
        tab.SetSelected(false);
        // The field is read at each click, so SetData can set or replace the action after the
        // build; without one a click does nothing.
        root.Clickable(() => tab._onClick?.Invoke());
        return tab;
    }
}
