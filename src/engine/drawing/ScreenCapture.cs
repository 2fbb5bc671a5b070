namespace Hexhold.Engine;

/// <summary>A picture that the host still has to draw into a texture and blur.</summary>
public sealed record ScreenCapture(DrawList List, RenderTexture Target, int BlurPasses);
