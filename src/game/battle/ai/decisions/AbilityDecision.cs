/*
 * Offers each ability selector a turn once the battle position is high enough, and counts the
 * abilities used against a fixed budget.
 */
namespace Hexhold.BattleAI;

/// <summary>Lets the ability selectors act while the computer is well behind and its budget lasts.</summary>
public sealed class AbilityDecision(
    AIBattleActionsRegistry battleInfo,
    IEnumerable<IAIAbilitySelector?> abilitySelectors,
    float positionBorder,
    int maxAbilities,
    Func<bool> transitionPredicate
) : DecisionNode(transitionPredicate)
{
    private const float winRate = 0.5f;

    /// <summary>
    /// Lasts for the life of this node; Do does not refill it.
    /// </summary>
    private int _remainAbilities = maxAbilities;

    /// <summary>
    /// The position rises as the computer falls behind: a border of 1 needs a position of at least
    /// 2.
    /// </summary>
    public bool IsValidBattlePositionAndWinRate() => positionBorder <= battleInfo.battlePosition * winRate;

    public override void Do()
    {
        if (!IsValidBattlePositionAndWinRate())
            return;
        foreach (var selector in abilitySelectors)
        {
            // Only a successful use is charged, and a null selector is skipped. One pass may use
            // several abilities.
            if (_remainAbilities > 0 && selector?.TryUseAbility() == true)
                _remainAbilities--;
        }
    }
}
