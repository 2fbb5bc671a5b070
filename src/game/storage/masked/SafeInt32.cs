/*
 * Wraps an int in a Masked field and converts implicitly both ways, so that callers work with
 * plain ints, also in JSON.
 */
using System.Text.Json.Serialization;

namespace Hexhold.Storage;

/// <summary>A 32-bit integer whose plain value never stands in memory.</summary>
[JsonConverter(typeof(SafeInt32Serializer))]
public readonly record struct SafeInt32 : ISavedAsValue
{
    /// <summary>
    /// Each construction draws a new offset: 5 with offset 100 is kept as 105. The generated
    /// equality uses that of Masked, so copies with different offsets still compare equal.
    /// </summary>
    private readonly Masked<int> _masked;

    public SafeInt32(int value) => _masked = new(value);

    public int unsafeValue => _masked.Plain;

    object ISavedAsValue.SavedValue => unsafeValue;

    public static implicit operator SafeInt32(int value) => new(value);

    public static implicit operator int(SafeInt32 value) => value.unsafeValue;

    public override string ToString() => unsafeValue.ToString();
}
