namespace Hexhold.Units;

/// <summary>What makes a hero one of the three classes: its figure and its way of attacking.</summary>
public sealed class HeroAttack : Component
{
    internal AttackToCombatUnitStrategy _attackStrategy = null!;
    internal AtlasAnimator _atlasAnimator = null!;

    public TargetFilter targetFilter => field ??= Object.Require<TargetFilter>();
}
