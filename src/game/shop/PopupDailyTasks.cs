namespace Hexhold.Shopping;

/// <summary>The day's tasks. None are handed out yet, and the screen says so.</summary>
public sealed class PopupDailyTasks : PopupBase
{
    public static readonly Template<PopupDailyTasks> Template = new(() =>
    {
        var (popup, _, body) = PopupWindow.Framed<PopupDailyTasks>("Tasks.Title", 880, 360);
        body.AddParagraph("Message", "Tasks.None", TextStyle.Heading, 740, 170);
        return popup;
    });
}
