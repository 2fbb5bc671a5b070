namespace Hexhold.Storage;

/// <summary>A double whose plain value never stands in memory.</summary>
public readonly record struct SafeDouble
{
    /// <summary>Its bits: an offset added to the number itself would round it.</summary>
    private readonly Masked<long> _masked;

    public SafeDouble(double value) => _masked = new(BitConverter.DoubleToInt64Bits(value));

    public double unsafeValue => BitConverter.Int64BitsToDouble(_masked.Plain);

    public static implicit operator SafeDouble(double value) => new(value);

    public static implicit operator double(SafeDouble value) => value.unsafeValue;

    public override string ToString() => unsafeValue.ToString();
}
