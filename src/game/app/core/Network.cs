/*
 * Turns the platform's network reports into a stream. Setup must run first: it creates Instance
 * and registers its stream under a FeedbackHelper key, replacing any handler registered there
 * before.
 */
namespace Hexhold.App.QorinTools;

/// <summary>Passes on the platform's reports about the network.</summary>
public sealed class Network
{
    public static Network Instance { get; private set; } = null!;

    public Stream<NetworkStateChanged> NetworkStateChangedStream { get; } = new();

    public static void Setup()
    {
        Instance = new Network();
        FeedbackHelper.RegisterFeedback<NetworkStateChanged>(
            FeedbackHelper.Key.NetworkStateChanged,
            Instance.NetworkStateChangedStream.Send
        );
    }
}
