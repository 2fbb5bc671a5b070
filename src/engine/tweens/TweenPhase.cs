namespace Hexhold.Engine;

/// <summary>The point of the frame at which a tween advances.</summary>
public enum TweenPhase
{
    Normal,
    Late,
    Fixed,
}
