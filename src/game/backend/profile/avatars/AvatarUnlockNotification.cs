/*
 * Shows the icon of a won item and slides it in and out by animation. Init sets the icon and
 * triggers the entrance, and Close triggers the exit, whose end destroys the object. Whoever shows
 * it must call Close, since nothing here closes it after a time.
 */
namespace Hexhold.Backend;

/// <summary>A won avatar or frame, dropping in from the top of the screen.</summary>
public sealed class AvatarUnlockNotification : Component
{
    public const string START_ANIMATION_KEY = "StartAnim";
    public const string END_ANIMATION_KEY = "EndAnim";

    public static readonly Template<AvatarUnlockNotification> Template = new(Build);

    private Image _unlockedIcon = null!;
    private Image _avatarIcon = null!;
    private Animator _animator = null!;

    public void Init(ItemBase item)
    {
        _avatarIcon.Sprite = _unlockedIcon.Sprite = item.info.icon;
        // Just one of the two images is drawn: an item outside the avatars' group counts as a
        // frame and takes the slightly smaller one.
        _avatarIcon.Enabled = item.info.group == ItemGroup.Avatars;
        _unlockedIcon.Enabled = !_avatarIcon.Enabled;
        _animator.SetTrigger(START_ANIMATION_KEY);
    }

    /// <summary>
    /// The object lives on until the exit has played, when DestroyObject removes it.
    /// </summary>
    public void Close() => _animator.SetTrigger(END_ANIMATION_KEY);

    public void DestroyObject() => Object.Destroy();

    private static AvatarUnlockNotification Build()
    {
        // Starts 140 above the top edge, which hides its height of 130 until the entrance brings
        // it down.
        var root = new RectObject("Unlocked").Sized(520, 130).Anchor(Align.Top).At(0, 140);
        root.AddImage("Back", "ui/navy").Stretch();
        root.AddParagraph("Text", "ItemLabel.NewAppearance", TextStyle.Gold, 350, 100).At(60, 0);
        var view = root.Add(
            new AvatarUnlockNotification
            {
                _avatarIcon = root.AddIcon("Avatar", null, 120).At(-190, 0),
                _unlockedIcon = root.AddIcon("Frame", null, 110).At(-190, 0),
            }
        );
        // Added after the view exists, because the exit's end calls the view's DestroyObject.
        // Unscaled time keeps the slides running while the game's time is slowed or stopped.
        view._animator = root.Add(new Animator { Unscaled = true })
            .AddState("In", () => root.TweenAnchoredPosition(new(0, -120), 0.4f).SetEase(Ease.OutBack))
            .OnTrigger(START_ANIMATION_KEY, "In")
            .AddState(
                "Out",
                () => root.TweenAnchoredPosition(new(0, 140), 0.3f).SetEase(Ease.InBack).OnComplete(view.DestroyObject)
            )
            .OnTrigger(END_ANIMATION_KEY, "Out");
        return view;
    }
}
