/*
 * Collects at most one buff request for each building, grouped by buff type, and then buys from
 * each group in order of priority. Ruins and buildings that already have a user buff are left out.
 * The request lists are kept between passes and emptied after buying, so each pass judges the
 * battle afresh.
 */
namespace Hexhold.BattleAI;

/// <summary>Buys buffs for the buildings that can use one now, always keeping some food back for building.</summary>
public sealed class BuffDecision(PlayerController controller, AIBattleStateCache cache, Func<bool> transitionPredicate)
    : DecisionNode(transitionPredicate)
{
    public const int FOOD_FOR_ONE_BUILDING = 15;
    /// <summary>
    /// With exactly 20 food a pass still runs, but the reserve of 15 then leaves room only for
    /// buffs that cost less than 5.
    /// </summary>
    public const int MINIMUM_FOOD_FOR_BUFFS = 20;

    private const float PriorityScale = 1000f;

    /// <summary>The most urgent first.</summary>
    private static readonly BuffType[] _supportedBuffTypes =
    [
        BuffType.Defence,
        BuffType.AttackSpeed,
        BuffType.UnitsProduceTime,
    ];

    private readonly Dictionary<BuffType, List<BuffRequest>> _buffRequests = _supportedBuffTypes.ToDictionary(
        type => type,
        _ => new List<BuffRequest>(16)
    );

    public override void Do()
    {
        if (controller.playerModel.food.Value < MINIMUM_FOOD_FOR_BUFFS)
            return;
        foreach (var building in cache.aiBuildings)
        {
            if (building.buildingType != BuildType.Ruin && !building.hasUserBuff)
                AddBuffRequest(cache[building]);
        }
        ApplyBuffs();
    }

    /// <summary>
    /// Defence needs dangerous enemies stronger than the garrison, attack speed needs a defence
    /// building with a target in hand, and the remaining type needs a building that produces.
    /// </summary>
    private static bool IsUseful(BuffType type, BuildingSelection selection) =>
        type switch
        {
            BuffType.Defence => selection.dangerousEnemiesPowerInReactionArea > selection.buildingPower,
            BuffType.AttackSpeed => selection.building.behaviour is DefenceBuildingBehaviour defence
                && defence.HasAnyTarget(),
            _ => AIBuildingSelector.isProduceBuilding(selection.building.buildingType),
        };

    private void AddBuffRequest(BuildingSelection selection)
    {
        foreach (var type in _supportedBuffTypes)
        {
            // A type is skipped when the building has no such buff or no use for it now; the first
            // that passes ends the search, so the order of the supported types decides.
            if (selection.building.concreteModel.ttx.GetBuffTTX(type) is not { } buff || !IsUseful(type, selection))
                continue;
            // The scale keeps three decimals through the cast to int: coefficients of 1.2345 and
            // 1.2339 become 1234 and 1233.
            _buffRequests[type]
                .Add(new BuffRequest(selection.building, buff, (int)(selection.aiRageCoefficient * PriorityScale)));
            return;
        }
    }

    private void ApplyBuffs()
    {
        foreach (var requests in _buffRequests.Values)
        {
            requests.Sort();
            foreach (var request in requests)
            {
                // The food is read again for each request. The comparison is strict: a buff that
                // costs 10 needs more than 25 food. A request that is too dear does not stop
                // cheaper ones behind it.
                if (request.costInFood + FOOD_FOR_ONE_BUILDING < controller.playerModel.food.Value)
                    request.Apply();
            }
            requests.Clear();
        }
    }
}
