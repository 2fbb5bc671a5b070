/*
 * Switches the chooser between avatars and frames. A click only sends OnAvatarTabSelect, and
 * ChangeTab redraws the tab when that event arrives, so a tab chosen from code looks the same as a
 * clicked one.
 */
namespace Hexhold.Backend;

/// <summary>A tab of the avatar chooser.</summary>
public sealed class AvatarInfoTabSelect : Component
{
    private readonly Sprite _active = Sprites.Get("ui/tab_on");
    private readonly Sprite _unActive = Sprites.Get("ui/tab_off");
    private AvatarInfoTab _tab;
    private Image _back = null!;

    public static AvatarInfoTabSelect AddTo(RectObject parent, AvatarInfoTab tab)
    {
        var root = parent.AddPanel($"{tab}Tab", "ui/tab_off", 240, 60);
        root.AddText("Label", $"Popup.Avatar.Tab.{tab}", TextStyle.Light with { Size = 25 }, 210);
        var view = root.Add(new AvatarInfoTabSelect { _tab = tab, _back = root.Require<Image>() });
        root.Clickable(view.ClickAvatarTab);
        return view;
    }

    public void ClickAvatarTab() => ProfileEvents.OnAvatarTabSelect.Send(_tab);

    public void ChangeTab(AvatarInfoTab tab)
    {
        var isChosen = tab == _tab;
        _back.Sprite = isChosen ? _active : _unActive;
        // The chosen tab asks for the last place among its siblings and the other for the first.
        Object.SiblingIndex = isChosen ? int.MaxValue : 0;
    }

    protected override void OnCreate() => ProfileEvents.OnAvatarTabSelect.Subscribe(ChangeTab);
}
