namespace Hexhold.Animation;

/// <summary>How a sprite shadow lies.</summary>
public enum ObjectTypes : byte
{
    COMMON,
    SYM_WALK,
    FLYING,
}
