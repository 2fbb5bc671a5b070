/*
 * Tries three targets in order of preference, and the first search that finds something fixes the
 * position. The allowance is practically endless, so only the recharge and the short wait hold the
 * hero back.
 */
namespace Hexhold.BattleAI;

/// <summary>Drops the hero on a building he can beat, else on a crowd, else on the enemy's fullest building.</summary>
public sealed class HeroSelector(
    HeroFactory factory,
    SceneObjectPool selectionAreaPool,
    IEnumerable<BuildingPresenterProxy> enemyBuildings,
    IEnumerable<SquadPresenter> enemySquadsOnField,
    ArmyConfig armyConfig,
    int maxTicksDelay
) : AIAbilitySelector<HeroFactory>(factory, selectionAreaPool, maxTicksDelay, abilityCount: int.MaxValue)
{
    /// <summary>
    /// Brings hero power to the scale of a garrison's attack power: a hero of power 2 beats
    /// anything below 2000.
    /// </summary>
    public const float HERO_POWER_COEFFICIENT = 1000f;

    private readonly List<SquadSelection> squadSelections = [];

    protected override bool TryGetAbilityTargetPosition(out Vector2 position)
    {
        position = Vector2.Zero;
        // No hero, or one of level 0, means no attempt.
        if (armyConfig.heroTTX is not { level: > 0 } hero)
            return false;

        var scatter = hero.bowAttackRadius > 0f ? hero.bowAttackRadius : AbilityTargets.randomRadius;
        // A failed search resets the position to zero, and the next one overwrites it. Over a
        // crowd the raw bow radius is used, so a hero without a bow lands right on the squad.
        return AbilityTargets.TryAimAt(
                AbilityTargets.FindBeatable(enemyBuildings, hero.power * HERO_POWER_COEFFICIENT),
                scatter,
                out position
            )
            || AbilityTargets.TryAimAt(
                AbilityTargets.FindCrowd(enemySquadsOnField, squadSelections),
                hero.bowAttackRadius,
                out position
            )
            || AbilityTargets.TryAimAt(AbilityTargets.FindStrongest(enemyBuildings), scatter, out position);
    }
}
