/*
 * Gathers, for each building, the squads leaving it and heading to it, with the power they bring.
 * UpdateInfo empties the lists and selections, passes over the squads, then over the buildings;
 * the second pass reads the squad lists that the first one fills. The selections are made once, in
 * the constructor, and reused, so their figures are as old as the last UpdateInfo, while
 * FindEnemySquads asks the battle state directly.
 */
namespace Hexhold.BattleAI;

/// <summary>The computer's picture of the battle, refilled in place at the start of each of its ticks.</summary>
public sealed class AIBattleStateCache
{
    private readonly List<BuildingPresenterProxy> _enemyBuildings = [];
    private readonly List<BuildingPresenterProxy> _aiBuildings = [];
    private readonly List<HeroPresenter> _enemyHeroes = [];
    private readonly BattleState _battleState;
    private readonly PlayerController _controller;

    public AIBattleStateCache(BattleState battleState, PlayerController controller)
    {
        _battleState = battleState;
        _controller = controller;
        // The coefficient is read only here and BuildingSelection.Clear leaves it alone, so a
        // refill does not lose it. A building without a PointsEmitter gets 1.
        buildingsSelectionsInfos = battleState.Buildings.ToDictionary(
            building => building,
            building => new BuildingSelection(building)
            {
                aiRageCoefficient = building.GetInChildren<PointsEmitter>()?.AiRageCoefficient ?? 1f,
            }
        );
    }

    public Dictionary<BuildingPresenterProxy, BuildingSelection> buildingsSelectionsInfos { get; }

    /// <summary>Every building that is not the computer's, the neutral ones too.</summary>
    public IReadOnlyList<BuildingPresenterProxy> enemyBuildings => _enemyBuildings;

    public IReadOnlyList<BuildingPresenterProxy> aiBuildings => _aiBuildings;
    public IReadOnlyList<HeroPresenter> enemyHeroes => _enemyHeroes;

    /// <summary>The buildings that keep the other side in the battle.</summary>
    public int enemyHomesCount => _enemyBuildings.Count(building => building.controller.player != Player.Neutral);

    /// <summary>
    /// Throws KeyNotFoundException for a building that has no selection, whereas Find returns null.
    /// </summary>
    public BuildingSelection this[BuildingPresenterProxy building] => buildingsSelectionsInfos[building];

    public void UpdateInfo()
    {
        _enemyBuildings.Clear();
        _aiBuildings.Clear();
        _enemyHeroes.Clear();
        // CountSquad adds to these sums and lists, so without this the squads of the last tick
        // would be counted again.
        foreach (var selection in buildingsSelectionsInfos.Values)
            selection.Clear();

        foreach (var squad in _battleState.SquadsOnField)
            CountSquad(squad);
        foreach (var selection in buildingsSelectionsInfos.Values)
            CountBuilding(selection);
        _enemyHeroes.AddRange(_battleState.Heroes.Where(hero => hero.controller != _controller));
    }

    /// <summary>Without neutral ones.</summary>
    public List<SquadPresenter> FindEnemySquads() =>
        _battleState.SquadsOnField.FindAll(squad =>
            squad.controller != _controller && squad.controller.player != Player.Neutral
        );

    /// <summary>A squad counts once for each attacker that it is marching against.</summary>
    private static float GetCounterAttackPower(BuildingSelection selection)
    {
        var power = 0f;
        foreach (var incoming in selection.destinations)
        foreach (var outgoing in selection.origins)
        {
            // Squads of one owner passing each other do not fight, hence the controller test. With
            // two hostile squads coming from A and one squad of power 10 sent from here to A, the
            // sum is 20.
            if (
                outgoing.controller != incoming.controller
                && outgoing.destinationBuildingProxy == incoming.originBuildingProxy
            )
                power += outgoing.concreteModel!.AttackPower();
        }
        return power;
    }

    private BuildingSelection? Find(BuildingPresenterProxy? building) =>
        building == null ? null : buildingsSelectionsInfos.GetValueOrDefault(building);

    private void CountSquad(SquadPresenter squad)
    {
        Find(squad.originBuildingProxy)?.origins.Add(squad);
        // A squad with no destination, or one without a selection, still counts among the origins
        // of the building it left.
        if (Find(squad.destinationBuildingProxy) is not { } destination)
            return;

        destination.destinations.Add(squad);
        // Sides are judged from the building's owner, not from the computer: with 30 of the
        // owner's power and 50 of others' on the way, defencePower is 30 and enemyOffencerPower is
        // 50.
        if (squad.controller == destination.building.controller)
            destination.defencePower += squad.concreteModel!.AttackPower();
        else
            destination.enemyOffencerPower += squad.concreteModel!.AttackPower();
    }

    private void CountBuilding(BuildingSelection selection)
    {
        var building = selection.building;
        if (building.controller == _controller)
        {
            _aiBuildings.Add(building);
            // Only the computer's own buildings get this figure; for the rest it stays at the 0
            // set by Clear.
            selection.dangerousEnemiesPowerInReactionArea = building.aiReactionArea?.GetDangerousEnemiesPower() ?? 0;
        }
        else
            _enemyBuildings.Add(building);

        // Needs the origins and destinations complete, so no building may be counted before the
        // last squad.
        selection.counterAttackPower = GetCounterAttackPower(selection);
        selection.buildingPower = building.concreteModel.AttackPower();
    }
}
