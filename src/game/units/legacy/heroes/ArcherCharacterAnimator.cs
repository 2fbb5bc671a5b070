namespace Hexhold.Units;

/// <summary>The archer's character model, which behaves as the mage's.</summary>
public sealed class ArcherCharacterAnimator : MageCharacterAnimator;
