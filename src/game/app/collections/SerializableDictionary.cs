/*
 * Works as a live dictionary and is copied into two arrays just before saving, then rebuilt from
 * them after loading.
 */
namespace Hexhold.App;

/// <summary>A dictionary that is saved as parallel arrays of keys and values.</summary>
public class SerializableDictionary<K, V> : ISaveCallbacks
    where K : notnull
{
    [NotSaved]
    public Dictionary<K, V> dictionary = [];

    [Saved]
    private K[] keys = [];

    [Saved]
    private V[] values = [];

    public static T New<T>()
        where T : SerializableDictionary<K, V>, new() => new();

    /// <summary>
    /// Keys and Values enumerate in the same order, which is what pairs them by index.
    /// </summary>
    public void OnBeforeSave() => (keys, values) = ([.. dictionary.Keys], [.. dictionary.Values]);

    public void OnAfterLoad()
    {
        dictionary = new Dictionary<K, V>(keys.Length);
        // The indexer lets a repeated key's later value win, where Add would throw.
        for (var i = 0; i < keys.Length; i++)
            dictionary[keys[i]] = values[i];
        (keys, values) = ([], []);
    }
}
