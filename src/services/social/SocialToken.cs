namespace Hexhold.Services;

/// <summary>Proof of a social sign-in. It is no record, whose generated text would print the secret.</summary>
public sealed class SocialToken(string text, string userId)
{
    public string Text { get; } = text;
    public string UserId { get; } = userId;
}
