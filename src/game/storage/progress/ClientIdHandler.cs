namespace Hexhold.Storage;

/// <summary>The record of the client id, by which the service tells its own progress from another installation's.</summary>
public sealed class ClientIdHandler : ProgressHandler
{
    private const int LoggedDigits = 6;

    public string ClientId { get; private set; } = "";

    /// <summary>The id is a credential, so the log gets only its end.</summary>
    public string Shortened => "…" + ClientId[Math.Max(0, ClientId.Length - LoggedDigits)..];

    protected override void Clear_internal() => ClientId = "";

    protected override void SetDefault_internal() => ClientId = Hasher.ClientIdHexString;

    protected override bool Import_internal(string text)
    {
        if (text.Length != Hasher.ClientIdHexString.Length || !text.All(char.IsAsciiHexDigit))
            return false;
        ClientId = text;
        return true;
    }

    protected override string Export_internal() => ClientId;

    protected override void Copy_internal(ProgressHandler other) => ClientId = ((ClientIdHandler)other).ClientId;

    protected override bool IsSameContent_internal(ProgressHandler other) =>
        ClientId == ((ClientIdHandler)other).ClientId;
}
