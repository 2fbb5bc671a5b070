/*
 * Turns each call into one tagged log line; nothing is scheduled, so cancelling or clearing has
 * nothing to undo.
 */
namespace Hexhold.Services;

/// <summary>Writes reminders to the log in place of showing them.</summary>
public sealed class LoggedNotifications : INotificationService
{
    public void CreateChannel(string id, string name, string description) => Note($"Channel {id}: {description}");

    /// <summary>
    /// The c format ignores culture: 26 hours reads 1.02:00:00.
    /// </summary>
    public void Send(int id, TimeSpan delay, string title, string message, string channel) =>
        Note($"{id} in {delay:c}: {title}. {message}");

    public void Cancel(int id) => Note($"{id} cancelled");

    public void ClearShown() => Note("Cleared");

    private static void Note(string text) => Log.Info("[Notifications] " + text);
}
