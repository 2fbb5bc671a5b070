/*
 * Looks for an enemy squad with three others less than 5 units away and aims exactly at it,
 * without scatter; if there is none, the attempt is not counted.
 */
namespace Hexhold.BattleAI;

/// <summary>Rains arrows on a crowd of enemy squads.</summary>
public sealed class ArrowsSelector(
    ArrowsFactory factory,
    SceneObjectPool selectionAreaPool,
    IEnumerable<SquadPresenter> enemySquadsOnField,
    int maxTicksDelay,
    int abilityCount
) : AIAbilitySelector<ArrowsFactory>(factory, selectionAreaPool, maxTicksDelay, abilityCount)
{
    /// <summary>
    /// Scratch list, cleared by FindCrowd for each candidate.
    /// </summary>
    private readonly List<SquadSelection> squadSelections = [];

    protected override bool TryGetAbilityTargetPosition(out Vector2 position) =>
        AbilityTargets.TryAimAt(
            AbilityTargets.FindCrowd(enemySquadsOnField, squadSelections),
            radius: 0f,
            out position
        );
}
