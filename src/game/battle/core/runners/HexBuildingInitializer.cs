/*
 * Walks the armies of the battle's configuration, finds the building at each configured place and
 * writes owner, level and garrison into its settings, before the default initializer runs on the
 * result. InitBuildings first stores the manager and the configuration, which the other methods
 * read. Both passes pair through Match. The second pairs afresh from the manager's list, because
 * the first may have replaced a building with one of another type.
 */
namespace Hexhold.BattleCore;

/// <summary>Makes the building sites of a field match the armies of a hex battle.</summary>
public sealed class HexBuildingInitializer : IBuildingInitializer
{
    private BattleManager _battleManager = null!;
    private BattleConfig _battleConfig = null!;

    public void InitBuildings()
    {
        _battleManager = BattleManager.instance;
        _battleConfig =
            _battleManager.levelParameters.battleMissionModel?.battleConfig
            ?? throw new InvalidOperationException("The battle has no configuration");
        AssignBuildTypesAndOwners(_battleManager.buildings);
        SetWarriorsAmount(_battleManager.buildings);
        new DefaultBuildingInitializer().InitBuildings();
    }

    private void AssignBuildTypesAndOwners(List<BuildingPresenterImplementation> buildings)
    {
        foreach (var (site, player, config) in Match(buildings))
        {
            // The settings go to whatever building stands there afterwards, so a recreated one
            // gets them rather than the site it replaced.
            var building = site.buildingType == config.type ? site : _battleManager.RecreateBuilding(site, config.type);
            building.settings.initPlayer = player;
            building.settings.initLevel = config.ttx!.level;
        }
    }

    private void SetWarriorsAmount(List<BuildingPresenterImplementation> buildings)
    {
        foreach (var (building, _, config) in Match(buildings))
        {
            building.settings.SetAmount(WarriorType.Swordsman, config.numPikeman);
            building.settings.SetAmount(WarriorType.Archer, config.numArcher);
            building.settings.SetAmount(WarriorType.Cavalry, config.numCavalry);
        }
    }

    /// <summary>Pairs each configured building with the one standing at its place. The first to name a place gets it.</summary>
    private IEnumerable<(BuildingPresenterImplementation Building, Player Owner, BuildingConfig Config)> Match(
        List<BuildingPresenterImplementation> buildings
    )
    {
        // Match is lazy, so its caller may recreate a building between two steps; searching a copy
        // keeps that from disturbing the walk. A second entry for the same coordinates no longer
        // finds its building and ends in the error branch.
        var unclaimed = buildings.ToList();
        foreach (var army in _battleConfig.armies)
        foreach (var config in army.buildings)
        {
            if (
                unclaimed.Find(building => BattleField.CoordsOf(building.Position.XY) == config.coords) is not { } match
            )
            {
                Log.Error($"Scene build not found at coords={config.coords}");
                continue;
            }
            unclaimed.Remove(match);
            yield return (match, army.player, config);
        }
    }
}
