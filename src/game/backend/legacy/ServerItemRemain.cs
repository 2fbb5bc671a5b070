namespace Hexhold.Backend;

/// <summary>The seconds until a reward is ready. Its texts leave whole hours out.</summary>
public sealed class ServerItemRemain
{
    public long Value
    {
        get;
        set => field = Math.Max(0, value);
    }

    private long Minutes => Value / 60 % 60;
    private long Seconds => Value % 60;

    public string ToStringShort() => $"{Minutes:00}:{Seconds:00}";

    public string ToStringLong() => $"{Minutes:00} {Texts.Get("Minutes")} {Seconds:00} {Texts.Get("Seconds")}";
}
