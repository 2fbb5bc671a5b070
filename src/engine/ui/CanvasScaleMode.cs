namespace Hexhold.Engine;

/// <summary>How a canvas would adapt to another shape of screen. On the one virtual screen both give the same.</summary>
public enum CanvasScaleMode
{
    Expand,
    Match,
}
