namespace Hexhold.Units;

/// <summary>A character model that rises out of the ground: what lies below its feet is cut off.</summary>
public class MageCharacterAnimator : CharacterAnimator
{
    protected override void OnFixedUpdate() => CutOffBelowGround();
}
