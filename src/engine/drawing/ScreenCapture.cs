namespace Hexhold.Engine;

/// <summary>A picture that the host still has to draw into a texture.</summary>
public sealed record ScreenCapture(DrawList List, RenderTexture Target);
