/*
 * Picks a strategy from the animation type and forwards hiding, showing and closing to it.
 */
namespace Hexhold.UI;

/// <summary>Gives the popup on its object a show and a close animation.</summary>
public sealed class PopupAnimator : Component
{
    public PopupAnimationType animType;
    private IPopupAnimatorStrategy? _animatorStrategy;

    /// <summary>
    /// Created on first use and then kept, so the type must be set before that and a later change
    /// has no effect. The sliding strategies also take the object's position at that moment as
    /// their resting place.
    /// </summary>
    public IPopupAnimatorStrategy AnimatorStrategy => _animatorStrategy ??= CreateStrategy();

    /// <summary>
    /// Starts hidden, so the popup is not seen before Show.
    /// </summary>
    protected override void OnCreate() => Hide();

    public void Hide() => AnimatorStrategy.Hide();

    public void Show(Action onOpened) => AnimatorStrategy.Show(onOpened);

    public void Close(Action onClosed) => AnimatorStrategy.Close(onClosed);

    private IPopupAnimatorStrategy CreateStrategy()
    {
        var group = Object.GetOrAdd<AlphaGroup>();
        return animType switch
        {
            PopupAnimationType.SizeWow => new SizeWowStrategy(group, Rect),
            PopupAnimationType.MoveDownUp => new MoveDownStrategy(Rect),
            PopupAnimationType.MoveFacebook => new FacebookStrategy(Rect),
            PopupAnimationType.FullScreen => new FullScreenStrategy(group, Rect),
            _ => new NoneStrategy(Rect),
        };
    }
}
