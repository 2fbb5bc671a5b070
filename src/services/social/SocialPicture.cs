namespace Hexhold.Services;

/// <summary>A user's picture as RGBA bytes, the bottom row first.</summary>
public sealed record SocialPicture(int Width, int Height, byte[] Pixels);
