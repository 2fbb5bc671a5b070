namespace Hexhold.Services;

/// <summary>Reminders that the device shows while the game is in the background.</summary>
public interface INotificationService
{
    void CreateChannel(string id, string name, string description);
    void Send(int id, TimeSpan delay, string title, string message, string channel);
    void Cancel(int id);

    /// <summary>Takes away the reminders that are showing.</summary>
    void ClearShown();
}
