namespace Hexhold.Storage;

/// <summary>An unsigned 32-bit integer whose plain value never stands in memory.</summary>
public readonly record struct SafeUInt32
{
    private readonly Masked<uint> _masked;

    public SafeUInt32(uint value) => _masked = new(value);

    public uint unsafeValue => _masked.Plain;

    public static implicit operator SafeUInt32(uint value) => new(value);

    public static implicit operator uint(SafeUInt32 value) => value.unsafeValue;

    public override string ToString() => unsafeValue.ToString();
}
