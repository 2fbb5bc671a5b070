/*
 * Prefers the producer or defence with the most warriors, keeping the first building if none
 * exceeds it, and scatters the aim up to 3 units around its centre.
 */
namespace Hexhold.BattleAI;

/// <summary>Sends the dragon at the enemy's fullest building.</summary>
public sealed class DragonSelector(
    DragonFactory factory,
    SceneObjectPool selectionAreaPool,
    IEnumerable<BuildingPresenterProxy> enemyBuildings,
    int maxTicksDelay,
    int abilityCount
) : AIAbilitySelector<DragonFactory>(factory, selectionAreaPool, maxTicksDelay, abilityCount)
{
    protected override bool TryGetAbilityTargetPosition(out Vector2 position) =>
        AbilityTargets.TryAimAt(
            AbilityTargets.FindStrongest(enemyBuildings),
            AbilityTargets.randomRadius,
            out position
        );
}
