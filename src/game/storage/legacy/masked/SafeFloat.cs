using System.Text.Json.Serialization;

namespace Hexhold.Storage;

/// <summary>A float whose plain value never stands in memory.</summary>
[JsonConverter(typeof(SafeFloatSerializer))]
public readonly record struct SafeFloat : ISavedAsValue
{
    /// <summary>Its bits: an offset added to the number itself would round it.</summary>
    private readonly Masked<int> _masked;

    public SafeFloat(float value) => _masked = new(BitConverter.SingleToInt32Bits(value));

    public float unsafeValue => BitConverter.Int32BitsToSingle(_masked.Plain);

    object ISavedAsValue.SavedValue => unsafeValue;

    public static implicit operator SafeFloat(float value) => new(value);

    public static implicit operator float(SafeFloat value) => value.unsafeValue;

    public override string ToString() => unsafeValue.ToString();
}
