namespace Hexhold.Storage;

/// <summary>A 64-bit integer whose plain value never stands in memory.</summary>
public readonly record struct SafeInt64
{
    private readonly Masked<long> _masked;

    public SafeInt64(long value) => _masked = new(value);

    public long unsafeValue => _masked.Plain;

    public static implicit operator SafeInt64(long value) => new(value);

    public static implicit operator long(SafeInt64 value) => value.unsafeValue;

    public override string ToString() => unsafeValue.ToString();
}
