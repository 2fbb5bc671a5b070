/*
 * Shows one speech and runs its opening and closing animations, with hooks before and after each.
 * Init fills in the portraits and labels, Open and CloseAndDisable each start an animation, and
 * OnOpened and OnClosed finish it and notify the caller. Starting one animation first cancels the
 * other, so a panel closed halfway through its opening reports only the closing. Without an
 * animation the same steps run at once, inside the call.
 */
namespace Hexhold.Campaigns;

/// <summary>One speech on the screen, between the portraits of the two sides.</summary>
public sealed partial class DialogPanel : Component
{
    private const string OpenTrigger = "Open";
    private const string CloseTrigger = "Close";

    internal Action? _beforeOpenAnimation;
    internal Action? _afterOpenAnimation;
    internal Action? _beforeCloseAnimation;
    internal Action? _afterCloseAnimation;

    private Image _rightAvatar = null!;
    private Image _leftAvatar = null!;
    private Animator _rightAnimator = null!;
    private Animator _leftAnimator = null!;
    private Label? _name;
    private Label? _text;
    private TweenWrapper? _openAnimation;
    private TweenWrapper? _closeAnimation;
    private bool _onRight;
    private bool _isRightAvatarChanged;
    private bool _isLeftAvatarChanged;
    private Action? _notifyCaller_onOpenAnimationCompleted;
    private Action? _notifyCaller_onCloseAnimationCompleted;

    public bool isOpening => _openAnimation is { isPlaying: true };
    public bool isClosing => _closeAnimation is { isPlaying: true };
    public Sprite? leftAvatar { get; private set; }
    public Sprite? rightAvatar { get; private set; }

    public void Init(
        Sprite? rightAvatar,
        Sprite? leftAvatar,
        bool isRightAvatarChanged,
        bool isLeftAvatarChanged,
        string name,
        string text,
        bool onRight
    )
    {
        (this.rightAvatar, this.leftAvatar, _onRight) = (rightAvatar, leftAvatar, onRight);
        (_isRightAvatarChanged, _isLeftAvatarChanged) = (isRightAvatarChanged, isLeftAvatarChanged);
        ShowPortrait(_rightAvatar, rightAvatar, speaks: onRight);
        ShowPortrait(_leftAvatar, leftAvatar, speaks: !onRight);
        _name?.Text = name;
        _text?.Text = text;
    }

    public void Open(Action? onOpened)
    {
        Animate(OpenTrigger, _isLeftAvatarChanged, _isRightAvatarChanged);
        // Stored before Play, which calls OnOpened straight away when there is no animation.
        _notifyCaller_onOpenAnimationCompleted = onOpened;
        Abandon(_closeAnimation, OnClosed);
        _beforeOpenAnimation?.Invoke();
        Play(_openAnimation, OnOpened);
    }

    public void CloseAndDisable(bool closeLeft, bool closeRight, Action? onClosed)
    {
        Animate(CloseTrigger, closeLeft, closeRight);
        _notifyCaller_onCloseAnimationCompleted = onClosed;
        Abandon(_openAnimation, OnOpened);
        _beforeCloseAnimation?.Invoke();
        Play(_closeAnimation, OnClosed);
    }

    public void CompleteOpenAnimation()
    {
        // Does nothing once the opening is over, or when the panel has no opening animation.
        if (isOpening)
            _openAnimation!.Complete();
    }

    private static void Abandon(TweenWrapper? animation, Action onComplete)
    {
        if (animation is null)
            return;
        // Unsubscribing comes before stopping, so that a stop can't be taken for a completion.
        animation.OnCompleteAction -= onComplete;
        if (animation.isPlaying)
            animation.Stop();
    }

    private static void Play(TweenWrapper? animation, Action onComplete)
    {
        if (animation is null)
        {
            onComplete();
            return;
        }
        // Removes a handler left from a run that is still going, which would otherwise be called
        // twice. A second close during the first thus restarts the animation, and only the newer
        // callback is called.
        Abandon(animation, onComplete);
        animation.OnCompleteAction += onComplete;
        animation.Play();
    }

    private void Animate(string trigger, bool left, bool right)
    {
        // A portrait without its flag gets no trigger, so one that two neighbouring panels share
        // stays still between them.
        if (left)
            _leftAnimator.SetTrigger(trigger);
        if (right)
            _rightAnimator.SetTrigger(trigger);
    }

    private void OnOpened()
    {
        _openAnimation?.OnCompleteAction -= OnOpened;
        _afterOpenAnimation?.Invoke();
        _notifyCaller_onOpenAnimationCompleted?.Invoke();
    }

    private void OnClosed()
    {
        _closeAnimation?.OnCompleteAction -= OnClosed;
        _afterCloseAnimation?.Invoke();
        _notifyCaller_onCloseAnimationCompleted?.Invoke();
        // Comes last, so the caller's callback runs while this panel is still active.
        Object.SetActive(false);
    }
}
