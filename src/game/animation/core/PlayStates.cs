namespace Hexhold.Animation;

/// <summary>Whether an animation component's clock runs.</summary>
public enum PlayStates : byte
{
    STOPPED,
    PAUSED,
    PLAYING,
}
