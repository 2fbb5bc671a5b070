/*
 * Wraps a string-keyed dictionary in which Get throws on an absent key and TryGet reports it
 * instead.
 */
using System.Diagnostics.CodeAnalysis;

namespace Hexhold.Bosses;

/// <summary>A blackboard that a builder fills.</summary>
public sealed class BlackBoard<T>(Dictionary<string, T>? dictionary = null) : IBlackBoard<T>
{
    /// <summary>
    /// A dictionary passed in is used itself, not copied, so changes on either side show on both.
    /// </summary>
    private readonly Dictionary<string, T> _dictionary = dictionary ?? [];

    public T Get(string key) =>
        TryGet(key, out var value)
            ? value
            : throw new KeyNotFoundException($"The key {key} doesn't present in dictionary");

    public bool TryGet(string key, [MaybeNullWhen(false)] out T value) => _dictionary.TryGetValue(key, out value);

    public void Set(string key, T value) => _dictionary[key] = value;

    /// <summary>
    /// Lets a collection initializer fill the board. A repeated key overwrites the earlier value
    /// instead of throwing.
    /// </summary>
    public void Add(string key, T value) => Set(key, value);

    public IEnumerator<KeyValuePair<string, T>> GetEnumerator() => _dictionary.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
