using R3;

namespace Hexhold.App;

/// <summary>
/// The global event bus. Listeners are called in subscription order; those of a component are dropped as it is
/// destroyed, which works only for method groups: a capturing lambda hides its owner.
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

    public static void Unsubscribe(EventName eventName, Action callBack) => Unsubscribe(eventName, (Delegate)callBack);

    public static void Unsubscribe(EventName eventName, Action<object[]> callBackArgs) =>
        Unsubscribe(eventName, (Delegate)callBackArgs);

    internal static void Unsubscribe(EventName eventName, Delegate handler) =>
        listEvents.GetValueOrDefault(eventName)?.Remove(handler);

    /// <summary>Delivers an event. Sender and listeners agree on the arguments; the bus checks nothing.</summary>
    public static void SendEvent(EventName eventName, params object?[] args) =>
        listEvents.GetValueOrDefault(eventName)?.Deliver(args!);

    /// <summary>How many listeners the bus holds, for finding leaks.</summary>
    internal static int ListenerCount => listEvents.Values.Sum(listeners => listeners.Count);

    /// <summary>Forgets every listener.</summary>
    internal static void Clear() => listEvents.Clear();

    /// <summary>Removal leaves a gap until no delivery is under way, so that nobody is skipped.</summary>
    private sealed class Listeners
    {
        private readonly List<EventMessage?> _entries = [];
        private int _deliveries;

        public int Count => _entries.Count;

        // Left until its event is next sent, which may be never, a listener would hold its whole scene in memory.
        public void Add(EventMessage message)
        {
            _entries.Add(message);
            if (message.Owner is { } owner)
                Disposable.Create(() => RemoveAll(entry => entry == message)).AddTo(owner);
        }

        public void Remove(Delegate handler) => RemoveAll(entry => entry.Calls(handler));

        public void Deliver(object[] args)
        {
            _deliveries++;
            try
            {
                for (var i = 0; i < _entries.Count; i++)
                {
                    var entry = _entries[i];
                    entry?.callBack?.Invoke();
                    entry?.callBackArgs?.Invoke(args);
                }
            }
            finally
            {
                _deliveries--;
                CloseGaps();
            }
        }

        private void RemoveAll(Predicate<EventMessage> isMeant)
        {
            for (var i = 0; i < _entries.Count; i++)
                if (_entries[i] is { } entry && isMeant(entry))
                    _entries[i] = null;
            CloseGaps();
        }

        private void CloseGaps()
        {
            if (_deliveries == 0)
                _entries.RemoveAll(static entry => entry is null);
        }
    }
}
