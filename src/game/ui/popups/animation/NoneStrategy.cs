/*
 * Switches the scale between zero and one without a tween, so each callback has run before Show or
 * Close returns.
 */
namespace Hexhold.UI;

/// <summary>Appears and vanishes at once.</summary>
public sealed class NoneStrategy(RectObject rectTransform) : IPopupAnimatorStrategy
{
    public void Hide() => rectTransform.LocalScale = Vector3.Zero;

    public void Show(Action onOpened)
    {
        rectTransform.LocalScale = Vector3.One;
        onOpened();
    }

    public void Close(Action onClosed)
    {
        Hide();
        onClosed();
    }
}
