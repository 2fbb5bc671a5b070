namespace Hexhold.Storage;

/// <summary>An integer kept together with a random offset; equal and hashed by its plain value.</summary>
internal readonly struct Masked<T> : IEquatable<Masked<T>>
    where T : struct, IBinaryInteger<T>, IMinMaxValue<T>
{
    private const int MaxOffset = 8192;

    private readonly T _offset;
    private readonly T _value;

    /// <summary>Adding the offset could overflow, so it was subtracted.</summary>
    private readonly bool _isBig;

    public Masked(T plain)
    {
        _offset = T.CreateTruncating(Rng.Range(0, MaxOffset));
        _isBig = plain > T.MaxValue - T.CreateTruncating(MaxOffset);
        _value = _isBig ? plain - _offset : plain + _offset;
    }

    public T Plain => _isBig ? _value + _offset : _value - _offset;

    public bool Equals(Masked<T> other) => Plain == other.Plain;

    public override bool Equals(object? other) => other is Masked<T> masked && Equals(masked);

    public override int GetHashCode() => Plain.GetHashCode();
}
