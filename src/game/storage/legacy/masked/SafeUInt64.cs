namespace Hexhold.Storage;

/// <summary>An unsigned 64-bit integer whose plain value never stands in memory.</summary>
public readonly record struct SafeUInt64
{
    private readonly Masked<ulong> _masked;

    public SafeUInt64(ulong value) => _masked = new(value);

    public ulong unsafeValue => _masked.Plain;

    public static implicit operator SafeUInt64(ulong value) => new(value);

    public static implicit operator ulong(SafeUInt64 value) => value.unsafeValue;

    public override string ToString() => unsafeValue.ToString();
}
