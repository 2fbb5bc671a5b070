/*
 * Shows the profile model's name, avatar and frame, and follows their changes. Build lays out the
 * parts and hands them to the component, and OnCreate subscribes them to the model.
 */
namespace Hexhold.Backend;

/// <summary>The player's own name, avatar and frame.</summary>
public sealed class UIViewerUser : Component
{
    public static readonly Template<UIViewerUser> Template = new(Build);

    /// <summary>
    /// Build's initializer fills these three fields; an instance made without it would fail when
    /// the first value arrives.
    /// </summary>
    private Label _labelUserName = null!;
    private Image _avatar = null!;
    private Image _frame = null!;

    protected override void OnCreate()
    {
        var model = CoreManager.Instance.ServerManager.ProfileController.Model;
        model.Username.Subscribe(name => _labelUserName.Text = name).AddTo(this);
        model.AvatarId.Subscribe(id => _avatar.Sprite = UIPlayerAvatar.IconOf(id, ItemIds.FirstAvatar)).AddTo(this);
        model.FrameId.Subscribe(id => _frame.Sprite = UIPlayerAvatar.IconOf(id, ItemIds.FirstFrame)).AddTo(this);
    }

    private static UIViewerUser Build()
    {
        var root = new RectObject("User").Sized(460, 120);
        // The plate is 60 narrower than the root, so the picture, 120 wide on the left, overlaps
        // it by 60. The name ends 20 before the right edge.
        root.AddPanel("Plate", "ui/pill", 400, 64).Anchor(Align.Right);
        return root.Add(
            new UIViewerUser
            {
                _labelUserName = root.AddValue("Name", "", TextStyle.Light, 310, Align.Left)
                    .Anchor(Align.Right)
                    .At(-20, 2),
                _avatar = root.AddIcon("Picture", null, 120).Anchor(Align.Left),
                _frame = root.AddIcon("Frame", null, 120).Anchor(Align.Left),
            }
        );
    }
}
