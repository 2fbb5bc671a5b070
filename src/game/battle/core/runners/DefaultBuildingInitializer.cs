/*
 * Walks the scene's buildings once, finds the controller of each one's first owner, and connects
 * the building to a model and to the services that the battle shares.
 */
namespace Hexhold.BattleCore;

/// <summary>Gives each building of the scene the owner that its settings name, and a model.</summary>
public sealed class DefaultBuildingInitializer : IBuildingInitializer
{
    public void InitBuildings()
    {
        var manager = BattleManager.instance;
        foreach (var building in manager.buildings)
        {
            var controller = manager.playerControllersRepository.GetPlayerController(building.settings.initPlayer);
            // The level is looked up by owner and building type alone, so nothing about the single
            // building, such as its place, affects it.
            var level = controller.GetBuildingLevel(building.buildingType);
            var model = CombatUnitModelFactory.MakeBuildingModel(controller.playerModel, building.buildingType, level);
            building.Init(
                null,
                model,
                manager.poolRepository,
                controller,
                manager.playerControllersRepository,
                manager.battleEventsObserver,
                manager.battleState,
                manager.selectionArrowController,
                default,
                Player.Neutral,
                null
            );
        }
    }
}
