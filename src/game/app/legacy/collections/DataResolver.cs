/*
 * Brings dictionaries and lists up to a required set of keys or a required length, and leaves the
 * entries they already hold. The overloads narrow down to two loops, one over keys and one over
 * indexes. The Init forms start from a new collection, the ValidateOrInit forms create one only
 * when the reference is null, and the forms without a factory pass in one of the default
 * factories. Nothing is kept between calls, so they may come in any order.
 */
namespace Hexhold.App;

/// <summary>
/// Completes tables that may lack keys, hold empty slots or have the wrong length. Without keys, a dictionary gets
/// every member of its key enumeration; without a factory, values are default instances.
/// </summary>
public static class DataResolver
{
    /// <summary>
    /// The type parameter has no enum constraint, so a wrong type shows up only at run time, as the
    /// exception. Values come in unsigned numeric order, and a value with two names comes twice.
    /// </summary>
    public static TEnum[] GetEnumValues<TEnum>() =>
        typeof(TEnum).IsEnum
            ? (TEnum[])Enum.GetValues(typeof(TEnum))
            : throw new ArgumentException($"Type of TEnum: {typeof(TEnum).Name} is not enum");

    /// <summary>
    /// A null initKeys means every enum member, while an empty array gives an empty dictionary.
    /// </summary>
    public static Dictionary<TKey, TValue> InitDictionary<TKey, TValue>(
        Func<TKey, TValue> valueFactory,
        TKey[]? initKeys = null
    )
        where TKey : notnull
    {
        Dictionary<TKey, TValue> dictionary = [];
        ValidateDictionaryByEnumValues(dictionary, valueFactory, initKeys);
        return dictionary;
    }

    public static Dictionary<TKey, TValue> InitDictionary<TKey, TValue>(TKey[]? initKeys = null)
        where TKey : notnull
        where TValue : new() => InitDictionary(DefaultValueFactory<TKey, TValue>, initKeys);

    public static void InitDictionary<TKey, TValue>(
        out Dictionary<TKey, TValue> dictionary,
        Func<TKey, TValue> valueFactory,
        TKey[]? initKeys = null
    )
        where TKey : notnull => dictionary = InitDictionary(valueFactory, initKeys);

    public static void InitDictionary<TKey, TValue>(out Dictionary<TKey, TValue> dictionary, TKey[]? initKeys = null)
        where TKey : notnull
        where TValue : new() => dictionary = InitDictionary<TKey, TValue>(initKeys);

    /// <summary>
    /// Every key gets an array of its own with one new element, not an empty one.
    /// </summary>
    public static Dictionary<TKey, TValue[]> InitDictionaryWithArrayAsValue<TKey, TValue>(TKey[]? initKeys = null)
        where TKey : notnull
        where TValue : new() => InitDictionary(DefaultArrayValueFactory<TKey, TValue>, initKeys);

    /// <summary>
    /// Only missing keys are added: a key that is present keeps its value, even null, and keys
    /// outside initKeys stay. A key repeated in initKeys is skipped the second time, so the factory
    /// runs once for it. Without initKeys, TKey has to be an enum, or this throws before the
    /// dictionary is touched.
    /// </summary>
    public static void ValidateDictionaryByEnumValues<TKey, TValue>(
        IDictionary<TKey, TValue> dictionary,
        Func<TKey, TValue> valueFactory,
        TKey[]? initKeys = null
    )
    {
        foreach (var key in initKeys ?? GetEnumValues<TKey>())
            if (!dictionary.ContainsKey(key))
                dictionary.Add(key, valueFactory(key));
    }

    public static void ValidateDictionaryByEnumValues<TKey, TValue>(
        IDictionary<TKey, TValue> dictionary,
        TKey[]? initKeys = null
    )
        where TValue : new() => ValidateDictionaryByEnumValues(dictionary, DefaultValueFactory<TKey, TValue>, initKeys);

    /// <summary>
    /// An existing dictionary is completed in place, so others that hold it see the new keys; only
    /// a null reference gets a new instance.
    /// </summary>
    public static void ValidateOrInit<TKey, TValue>(
        ref Dictionary<TKey, TValue>? dictionary,
        Func<TKey, TValue> valueFactory,
        TKey[]? initKeys = null
    )
        where TKey : notnull => ValidateDictionaryByEnumValues(dictionary ??= [], valueFactory, initKeys);

    public static void ValidateOrInit<TKey, TValue>(ref Dictionary<TKey, TValue>? dictionary, TKey[]? initKeys = null)
        where TKey : notnull
        where TValue : new() => ValidateOrInit(ref dictionary, DefaultValueFactory<TKey, TValue>, initKeys);

    public static TList InitList<TList, TElement>(int size, Func<int, TElement> elementFactory)
        where TList : IList<TElement>, new()
    {
        var list = new TList();
        ValidateListBySize(list, size, elementFactory);
        return list;
    }

    public static TList InitList<TList, TElement>(int size)
        where TList : IList<TElement>, new()
        where TElement : new() => InitList<TList, TElement>(size, DefaultValueFactory<int, TElement>);

    public static void InitList<TList, TElement>(out TList list, int size, Func<int, TElement> elementFactory)
        where TList : IList<TElement>, new() => list = InitList<TList, TElement>(size, elementFactory);

    public static void InitList<TList, TElement>(out TList list, int size)
        where TList : IList<TElement>, new()
        where TElement : new() => list = InitList<TList, TElement>(size);

    /// <summary>
    /// Passing the list's own count keeps the length as it is, so only null slots are filled and a
    /// fixed-size array can be given too.
    /// </summary>
    public static void ValidateList<TElement>(IList<TElement> list, Func<int, TElement> elementFactory) =>
        ValidateListBySize(list, list.Count, elementFactory);

    public static void ValidateList<TElement>(IList<TElement> list)
        where TElement : new() => ValidateListBySize(list, list.Count);

    /// <summary>
    /// Fills null slots and appends up to expectedSize, but never trims a longer list. With size 3,
    /// [a, null] keeps a, gets elementFactory(1) in slot 1 and elementFactory(2) appended. Elements
    /// of a non-nullable value type are never null, so zeros stay.
    /// </summary>
    public static void ValidateListBySize<TElement>(
        IList<TElement> list,
        int expectedSize,
        Func<int, TElement> elementFactory
    )
    {
        for (var i = 0; i < expectedSize; i++)
        {
            if (i >= list.Count)
                list.Add(elementFactory(i));
            else
                list[i] ??= elementFactory(i);
        }
    }

    public static void ValidateListBySize<TElement>(IList<TElement> list, int expectedSize)
        where TElement : new() => ValidateListBySize(list, expectedSize, DefaultValueFactory<int, TElement>);

    public static void ValidateOrInit<TList, TElement>(ref TList? list, int size, Func<int, TElement> elementFactory)
        where TList : class, IList<TElement>, new() => ValidateListBySize(list ??= new TList(), size, elementFactory);

    public static void ValidateOrInit<TList, TElement>(ref TList? list, int size)
        where TList : class, IList<TElement>, new()
        where TElement : new() => ValidateOrInit(ref list, size, DefaultValueFactory<int, TElement>);

    /// <summary>
    /// Unlike the list methods this cuts a longer array, and new slots hold default(T), not a made
    /// instance. A changed length means a new array, which other holders of the old one do not see.
    /// </summary>
    public static void ValidateArray<T>(ref T[] array, int expectedLength) => Array.Resize(ref array, expectedLength);

    /// <summary>
    /// The key is ignored; it is there so that the method fits the factory delegates, where it
    /// stands for a dictionary key or a list index.
    /// </summary>
    public static TValue DefaultValueFactory<TKey, TValue>(TKey key)
        where TValue : new() => new();

    public static TValue[] DefaultArrayValueFactory<TKey, TValue>(TKey key)
        where TValue : new() => [new()];
}
