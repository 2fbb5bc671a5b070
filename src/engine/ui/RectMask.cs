namespace Hexhold.Engine;

/// <summary>Shows its children, and lets the pointer hit them, only inside its rectangle.</summary>
public sealed class RectMask : Component, IRaycastFilter
{
    bool IRaycastFilter.Accepts(Vector2 screenPoint, Camera? camera) => Rect.ContainsScreenPoint(screenPoint);
}
