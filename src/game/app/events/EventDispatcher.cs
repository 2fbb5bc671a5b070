namespace Hexhold.App;

/// <summary>
/// The global event bus. Listeners are called in subscription order; those of destroyed components are dropped,
/// which works only for method groups: a capturing lambda hides its owner.
/// </summary>
public static class EventDispatcher
{
    private static readonly Dictionary<EventName, Listeners> listEvents = [];

    public static void Subscribe(EventName eventName, Action callBack) =>
        Subscribe(new EventMessage(eventName, callBack, null));

    public static void Subscribe(EventName eventName, Action<object[]> callBackArgs) =>
        Subscribe(new EventMessage(eventName, null, callBackArgs));

    public static void Subscribe(EventMessage msg)
    {
        if (!listEvents.TryGetValue(msg.eventName, out var listeners))
            listEvents[msg.eventName] = listeners = new Listeners();
        listeners.Add(msg);
    }

    public static void Unsubscribe(EventName eventName, Action callBack) =>
        listEvents.GetValueOrDefault(eventName)?.Remove(callBack);

    public static void Unsubscribe(EventName eventName, Action<object[]> callBackArgs) =>
        listEvents.GetValueOrDefault(eventName)?.Remove(callBackArgs);

    /// <summary>Delivers an event. Sender and listeners agree on the arguments; the bus checks nothing.</summary>
    public static void SendEvent(EventName eventName, params object?[] args) =>
        listEvents.GetValueOrDefault(eventName)?.Deliver(args!);

    /// <summary>The listeners whose owner still exists, for finding leaks.</summary>
    internal static int LiveListenerCount => listEvents.Values.Sum(listeners => listeners.LiveCount);

    /// <summary>Forgets every listener.</summary>
    internal static void Clear() => listEvents.Clear();

    /// <summary>Removal leaves a gap until no delivery is under way, so that nobody is skipped.</summary>
    private sealed class Listeners
    {
        private readonly List<EventMessage?> _entries = [];
        private int _deliveries;

        public int LiveCount => _entries.Count(entry => entry is { IsOrphaned: false });

        public void Add(EventMessage message) => _entries.Add(message);

        public void Remove(Delegate handler)
        {
            for (int i = 0; i < _entries.Count; i++)
                if (_entries[i] is { } entry && (handler.Equals(entry.callBack) || handler.Equals(entry.callBackArgs)))
                    _entries[i] = null;
            CloseGaps();
        }

        public void Deliver(object[] args)
        {
            _deliveries++;
            try
            {
                for (int i = 0; i < _entries.Count; i++)
                {
                    if (_entries[i] is not { IsOrphaned: false } entry)
                    {
                        _entries[i] = null;
                        continue;
                    }
                    entry.callBack?.Invoke();
                    entry.callBackArgs?.Invoke(args);
                }
            }
            finally
            {
                _deliveries--;
                CloseGaps();
            }
        }

        private void CloseGaps()
        {
            if (_deliveries == 0)
                _entries.RemoveAll(static entry => entry is null);
        }
    }
}
