/*
 * Works out the attack power of one mercenary drop from the army's settings, then looks for an
 * enemy building which that power can beat and aims within a random radius of it.
 */
namespace Hexhold.BattleAI;

/// <summary>Drops mercenaries beside the first building that they outnumber.</summary>
public sealed class MercenariesSelector(
    MercenariesFactory factory,
    SceneObjectPool selectionAreaPool,
    IEnumerable<BuildingPresenterProxy> enemyBuildings,
    ArmyConfig armyConfig,
    int maxTicksDelay,
    int abilityCount
) : AIAbilitySelector<MercenariesFactory>(factory, selectionAreaPool, maxTicksDelay, abilityCount)
{
    protected override bool TryGetAbilityTargetPosition(out Vector2 position)
    {
        var power = armyConfig
            .GetUnitTTX(WarriorType.Mercenaries)
            .SquadAttackPower(armyConfig.abilitiesTTX.mercenariesCount);
        // The result of TryAimAt is passed on as it is, so position counts only when this returns
        // true.
        return AbilityTargets.TryAimAt(
            AbilityTargets.FindBeatable(enemyBuildings, power),
            AbilityTargets.randomRadius,
            out position
        );
    }
}
