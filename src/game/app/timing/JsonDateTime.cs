namespace Hexhold.App;

/// <summary>A point in time as progress records save it.</summary>
public struct JsonDateTime
{
    public long ticks;

    public static implicit operator JsonDateTime(DateTime time) => new() { ticks = time.Ticks };

    public static implicit operator DateTime(JsonDateTime time) => time.ToDateTime();

    public readonly DateTime ToDateTime() => new(ticks);

    public override readonly string ToString() => ToDateTime().ToString();
}
