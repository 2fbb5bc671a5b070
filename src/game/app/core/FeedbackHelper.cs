namespace Hexhold.App.QorinTools;

/// <summary>Where a platform hands in its reports, as JSON under a key. The desktop has none to make.</summary>
public static class FeedbackHelper
{
    private static readonly Dictionary<Key, Action<string>> Handlers = [];

    public enum Key
    {
        NetworkStateChanged = 5,
    }

    public static void RegisterFeedback<T>(Key key, Action<T> action) =>
        Handlers[key] = json => action(FieldJson.Read<T>(json));

    /// <summary>Delivers a report; to be called on the main thread.</summary>
    public static void OnResponse(Key key, string json) => Handlers.GetValueOrDefault(key)?.Invoke(json);
}
