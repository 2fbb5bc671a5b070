namespace Hexhold.Animation;

/// <summary>Which of a state's two object trees an animator shows.</summary>
public enum OwnerTypes
{
    PLAYER,
    ENEMY,
}
