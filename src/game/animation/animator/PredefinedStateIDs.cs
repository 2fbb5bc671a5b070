namespace Hexhold.Animation;

/// <summary>The roles of the states that game code plays without naming them.</summary>
public enum PredefinedStateIDs
{
    PREVIEW,
    IDLE,
    MOVE,
    ATTACK,
    NONE,
}
