/*
 * Wraps a double in a Masked field and converts implicitly both ways, so that callers can assign
 * and calculate with plain doubles while each read goes through unsafeValue.
 */
namespace Hexhold.Storage;

/// <summary>A double whose plain value never stands in memory.</summary>
public readonly record struct SafeDouble
{
    private readonly Masked<double> _masked;

    public SafeDouble(double value) => _masked = new(value);

    public double unsafeValue => _masked.Plain;

    public static implicit operator SafeDouble(double value) => new(value);

    public static implicit operator double(SafeDouble value) => value.unsafeValue;

    public override string ToString() => unsafeValue.ToString();
}
