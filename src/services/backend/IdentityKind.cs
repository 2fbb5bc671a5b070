namespace Hexhold.Services;

/// <summary>The kinds of identity that can open an account.</summary>
public enum IdentityKind
{
    CustomId,
    Facebook,
    Google,
    GameCenter,
}
