using System.Diagnostics.CodeAnalysis;

namespace Hexhold.Bosses;

/// <summary>Values that tree nodes reach by name.</summary>
public interface IBlackBoard<T> : IEnumerable<KeyValuePair<string, T>>
{
    /// <summary>The value of a key that must be there.</summary>
    T Get(string key);
    bool TryGet(string key, [MaybeNullWhen(false)] out T value);
    void Set(string key, T value);
}
