namespace Hexhold.Services;

/// <summary>A credential: a custom id, an access token, a server auth code or a player id.</summary>
public sealed record Identity(IdentityKind Kind, string Credential)
{
    /// <summary>Leaves the credential out, so that no log line can leak it.</summary>
    public override string ToString() => Kind.ToString();
}
