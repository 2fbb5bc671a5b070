namespace Hexhold.Services;

/// <summary>Everything that lies outside the game. Every answer arrives on the main thread, on a later frame.</summary>
public sealed class ExternalServices : IDisposable
{
    public required IBackend Backend { get; set; }
    public ISocialNetwork Social { get; set; } = new LocalSocialNetwork();
    public IGameService GameService { get; set; } = new LocalGameService();
    public IAdService Ads { get; set; } = new InterludeAdService();
    public INotificationService Notifications { get; set; } = new LoggedNotifications();
    public IWebClient Web { get; set; } = new HttpWebClient();

    /// <summary>The services of a game that needs no network: a backend in the data directory, and stand-ins.</summary>
    public static ExternalServices CreateLocal(string dataDirectory) =>
        new() { Backend = new LocalBackend(Path.Combine(dataDirectory, LocalBackend.FileName)) };

    public void Dispose()
    {
        Backend.Dispose();
        Web.Dispose();
    }
}
