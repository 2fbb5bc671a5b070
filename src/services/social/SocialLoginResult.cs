namespace Hexhold.Services;

/// <summary>How a social sign-in ended.</summary>
public sealed record SocialLoginResult(string? RawResult, bool Cancelled = false);
