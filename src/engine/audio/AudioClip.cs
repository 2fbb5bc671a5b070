namespace Hexhold.Engine;

/// <summary>A baked sound. Its length is in seconds; a clip that the content lacks has no path and is silent.</summary>
public sealed record AudioClip(string Name, float Length, string? Path);
