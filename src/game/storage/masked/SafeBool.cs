/*
 * Hides a flag in an integer drawn at random on each construction, and reads it back by comparing
 * that integer with Threshold.
 */
using System.Text.Json.Serialization;

namespace Hexhold.Storage;

/// <summary>A flag kept as a random number above or below a threshold.</summary>
[JsonConverter(typeof(SafeBoolSerializer))]
public readonly record struct SafeBool : ISavedAsValue
{
    private const int Threshold = 8192;

    private readonly int _value;

    public SafeBool(bool value) => _value = value ? Rng.Range(Threshold + 1, int.MaxValue) : Rng.Range(0, Threshold);

    /// <summary>
    /// A stored 8192 still reads as false and 8193 as true; a default instance holds 0 and so is
    /// false.
    /// </summary>
    public bool unsafeValue => _value > Threshold;

    object ISavedAsValue.SavedValue => unsafeValue;

    public static implicit operator SafeBool(bool value) => new(value);

    public static implicit operator bool(SafeBool value) => value.unsafeValue;

    /// <summary>
    /// Two true flags can hold different numbers, so equality and the hash must go by the decoded
    /// flag.
    /// </summary>
    public bool Equals(SafeBool other) => unsafeValue == other.unsafeValue;

    public override int GetHashCode() => unsafeValue.GetHashCode();

    public override string ToString() => unsafeValue.ToString();
}
