/*
 * Splits the computer's buildings into full producers and all the others, then looks for one
 * producer that can send its surplus to a randomly chosen other building. A producer is passed
 * over if it has no free power, if a foreign building stands by the road or if it has nothing to
 * send. The pass ends with the first sending it pushes.
 */
namespace Hexhold.BattleAI;

/// <summary>Empties one full producer into a building with room, so that it starts producing again.</summary>
public sealed class AccumulateDecision(
    AIBattleActionsRegistry registry,
    AIBattleStateCache cache,
    ScenePathsInfo scenePathsInfo,
    Func<bool> transitionPredicate
) : DecisionNode(transitionPredicate)
{
    private readonly List<BuildingPresenterProxy> _overProducedBuildings = [];
    private readonly List<BuildingPresenterProxy> _needToFillBuildings = [];

    public override void Do()
    {
        _overProducedBuildings.Clear();
        _needToFillBuildings.Clear();
        // Each building goes into exactly one list, so a source can never be drawn as its own
        // target. Buildings that produce no units always count as having room.
        foreach (var building in cache.aiBuildings)
            (IsOverProducedBuilding(building) ? _overProducedBuildings : _needToFillBuildings).Add(building);
        if (_needToFillBuildings.Count == 0)
            return;

        foreach (var source in _overProducedBuildings)
        {
            // Drawn anew for each source, so a blocked road to one target does not rule out the
            // others.
            var target = _needToFillBuildings[Rng.Range(0, _needToFillBuildings.Count)];
            var freePower = cache[source].GetFreePower();
            if (freePower <= 0f || HasEnemyTowersOnPath(source, target))
                continue;

            // Capped by the free power, so that the building does not give away what it needs for
            // itself. At exactly full capacity the surplus is 0, which still yields one sending if
            // the garrison has any power.
            var count = SendingSelector.GetSolutionsCountToSend(source, MathF.Min(freePower, GetPowerToSend(source)));
            if (count > 0)
            {
                // The pass ends here whatever the registry answers.
                registry.TryPushAction(SelectionSolution.ToBuilding(source, target, count));
                return;
            }
        }
    }

    private static bool IsOverProducedBuilding(BuildingPresenterProxy building) =>
        building.IsUnitsProducer() && building.warriorsAmount.Value >= building.concreteModel.ttx.unitsCapacity;

    /// <summary>The power of the warriors beyond the building's capacity.</summary>
    private static float GetPowerToSend(BuildingPresenterProxy building)
    {
        var model = building.concreteModel;
        if (model.squads.Count == 0)
            return 0f;
        // The surplus is shared evenly among the squads: 30 warriors with room for 20 in two
        // squads make 5 for each. The caller passes only full producers, which keeps this from
        // going negative.
        var surplus = (model.warriorsAmount.Value - model.ttx.unitsCapacity) / model.squads.Count;
        return model.squads.Sum(squad =>
            CombatUnitsExtensions.SquadAttackPower(surplus * squad.armorPerWarrior, squad.attackPerWarrior, 1f)
        );
    }

    /// <summary>Any foreign building by the road counts, since it may become a tower.</summary>
    private bool HasEnemyTowersOnPath(BuildingPresenterProxy source, BuildingPresenterProxy target) =>
        scenePathsInfo
            .GetPathInfo(source, target)
            .intersections.Exists(passed => passed.building.controller != source.controller);
}
