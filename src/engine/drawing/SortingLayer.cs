namespace Hexhold.Engine;

/// <summary>The coarse order of drawing within a camera, from back to front.</summary>
public enum SortingLayer
{
    Background = -3,
    Ground,
    Shadows,
    Default,
    FX,
    Fog,
    UI,
    Overlay,
}
