namespace Hexhold.BattleCore;

/// <summary>Tells where a side spent something. The ability matters only for <see cref="BattleResource.Ability"/>.</summary>
public readonly record struct ResourceEffectInfo(
    BattleResource resource,
    int count,
    Vector2 position,
    AbilityType ability,
    Player player
);
