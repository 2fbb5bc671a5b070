using R3;

namespace Hexhold.Engine;

/// <summary>A global channel per message type.</summary>
public static class MessageBroker
{
    private static readonly Dictionary<Type, object> _channels = [];

    /// <summary>Tells those who receive exactly <typeparamref name="T"/>, at once.</summary>
    public static void Publish<T>(T message) => Channel<T>().OnNext(message);

    /// <summary>The messages of that type from now on.</summary>
    public static Observable<T> Receive<T>() => Channel<T>();

    internal static void Reset() => _channels.Clear();

    private static Signal<T> Channel<T>()
    {
        if (!_channels.TryGetValue(typeof(T), out var channel))
            _channels[typeof(T)] = channel = new Signal<T>();
        return (Signal<T>)channel;
    }
}
