/*
 * Wraps a float in a Masked field and converts implicitly both ways, so that callers work with
 * plain floats. In JSON the converter named on the type writes and reads the plain number.
 */
using System.Text.Json.Serialization;

namespace Hexhold.Storage;

/// <summary>A float whose plain value never stands in memory.</summary>
[JsonConverter(typeof(SafeFloatSerializer))]
public readonly record struct SafeFloat : ISavedAsValue
{
    private readonly Masked<float> _masked;

    public SafeFloat(float value) => _masked = new(value);

    public float unsafeValue => _masked.Plain;

    object ISavedAsValue.SavedValue => unsafeValue;

    public static implicit operator SafeFloat(float value) => new(value);

    public static implicit operator float(SafeFloat value) => value.unsafeValue;

    public override string ToString() => unsafeValue.ToString();
}
