namespace Hexhold.UI;

/// <summary>One way to enter and leave. All run on real time, so that popups move while the game is paused.</summary>
public interface IPopupAnimatorStrategy
{
    void Hide();
    void Show(Action onOpened);
    void Close(Action onClosed);
}
