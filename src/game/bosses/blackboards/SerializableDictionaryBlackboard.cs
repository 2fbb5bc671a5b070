/*
 * Passes each call on to a BlackBoard that wraps the component's own dictionary, so both kinds of
 * blackboard treat missing and repeated keys alike.
 */
using System.Diagnostics.CodeAnalysis;

namespace Hexhold.Bosses;

/// <summary>A blackboard that is a component, filled by its character's template.</summary>
public abstract class SerializableDictionaryBlackboard<TDictionary, TValue> : Component, IBlackBoard<TValue>
    where TDictionary : SerializableDictionary<string, TValue>, new()
{
    private readonly TDictionary _serializableDictionary = new();

    /// <summary>
    /// Created on first use and kept, so it holds on to the dictionary that the property returned
    /// at that moment.
    /// </summary>
    private BlackBoard<TValue> Entries => field ??= new(_serializableDictionary.dictionary);

    public TValue this[string key]
    {
        // Throws KeyNotFoundException on an absent key, as Get does.
        get => Get(key);
        set => Set(key, value);
    }

    public TValue Get(string key) => Entries.Get(key);

    public bool TryGet(string key, [MaybeNullWhen(false)] out TValue value) => Entries.TryGet(key, out value);

    public void Set(string key, TValue value) => Entries.Set(key, value);

    public IEnumerator<KeyValuePair<string, TValue>> GetEnumerator() => Entries.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
