/*
 * Holds handlers through weak references, in one list for interface calls and in one list per
 * message text for text messages. Invoke and PostStringEvent both end in ForEach, which drops dead
 * entries, walks a snapshot and calls those entries that fit the requested type. A handler stays
 * registered only while something else keeps it alive, so the caller must hold it. Nothing here
 * takes a lock.
 */
using HandlerList = System.Collections.Generic.List<System.WeakReference<object>>;

namespace Hexhold.App;

/// <summary>Carries reports of what the player does to every handler of an interface. It owns no handler.</summary>
public static class AppEventCenter
{
    /// <summary>
    /// Handlers of different interfaces share this list; ForEach picks the fitting ones by a type
    /// test at each call.
    /// </summary>
    private static readonly HandlerList eventHandlers = new(16);
    private static readonly Dictionary<string, HandlerList> dict_message_stringHandlers = [];

    public static void AddEventHandler<T>(T handler)
        where T : class => AddHandler(eventHandlers, handler);

    public static void RemoveEventHandler<T>(T handler, bool removeFromStringHandlersToo = true)
        where T : class
    {
        // By default this also takes the handler out of every per-message list, so one call ends
        // all its registrations.
        RemoveHandler(eventHandlers, handler);
        if (removeFromStringHandlersToo && handler is IStringEventHandler stringHandler)
            RemoveStringEventHandler(stringHandler, null, removeForAllMessages: true);
    }

    /// <summary>Runs the action on every handler that implements <typeparamref name="T"/>, in registration order.</summary>
    public static void Invoke<T>(Action<T> action)
        where T : class => ForEach(eventHandlers, action);

    public static void AddStringEventHandler<T>(T stringHandler, string? specificMessage)
        where T : class, IStringEventHandler
    {
        // A null or empty message registers nothing and reports nothing.
        if (string.IsNullOrEmpty(specificMessage))
            return;
        if (!dict_message_stringHandlers.TryGetValue(specificMessage, out var handlers))
            dict_message_stringHandlers[specificMessage] = handlers = [];
        AddHandler(handlers, stringHandler);
    }

    public static void RemoveStringEventHandler<T>(
        T stringHandler,
        string? specificMessage,
        bool removeForAllMessages = false
    )
        where T : class, IStringEventHandler
    {
        // Only the lists inside change, not the dictionary, so the loop stays valid; an emptied
        // list keeps its key.
        foreach (var (message, handlers) in dict_message_stringHandlers)
            if (removeForAllMessages || message == specificMessage)
                RemoveHandler(handlers, stringHandler);
    }

    public static void PostStringEvent(string message)
    {
        // Duplicates are checked within one list only, so a handler registered both generally and
        // for this message is called twice.
        Action<IStringEventHandler> deliver = handler => handler.StringEvent(message);
        ForEach(eventHandlers, deliver);
        if (dict_message_stringHandlers.TryGetValue(message, out var handlers))
            ForEach(handlers, deliver);
    }

    /// <summary>Forgets every handler.</summary>
    internal static void Clear()
    {
        eventHandlers.Clear();
        dict_message_stringHandlers.Clear();
    }

    private static void AddHandler(HandlerList list, object handler)
    {
        list.RemoveAll(IsHandlerDead);
        if (!ContainsHandler(list, handler))
            list.Add(new WeakReference<object>(handler));
    }

    private static bool ContainsHandler(HandlerList list, object handler) =>
        list.Exists(entry => IsSameHandler(entry, handler));

    private static void RemoveHandler(HandlerList list, object handler) =>
        list.RemoveAll(entry => IsHandlerDead(entry) || IsSameHandler(entry, handler));

    /// <summary>
    /// A destroyed object can still be reachable in memory, so a live weak reference alone does not
    /// prove that the handler is usable.
    /// </summary>
    private static bool IsHandlerDead(WeakReference<object> reference) =>
        !reference.TryGetTarget(out var handler) || Helper.IsNullOrDestroyed(handler);

    private static bool IsSameHandler(WeakReference<object> reference, object handler) =>
        reference.TryGetTarget(out var target) && ReferenceEquals(target, handler);

    private static void ForEach<T>(HandlerList list, Action<T> action)
        where T : class
    {
        // The Contains test below compares entries by reference: a handler removed by an earlier
        // one is skipped, and one added during the walk waits for the next call.
        list.RemoveAll(IsHandlerDead);
        // Handlers come and go while they are called, so the walk is over a copy.
        foreach (var entry in list.ToArray())
            if (
                list.Contains(entry)
                && !IsHandlerDead(entry)
                && entry.TryGetTarget(out var target)
                && target is T handler
            )
                action(handler);
    }
}
