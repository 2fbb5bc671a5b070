namespace Hexhold.UI;

/// <summary>The canvas match weight for screens up to a given aspect ratio.</summary>
public readonly record struct ResolutionControlPoint(Vector2 targetAspectRatio, float modifier);
