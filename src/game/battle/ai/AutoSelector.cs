/*
 * Starts one endless routine at Init that looks up a source and a target afresh on each pass, so
 * it needs no memory of earlier sendings. Neutral and enemy buildings alike count as targets.
 */
namespace Hexhold.BattleAI;

/// <summary>A mindless player: twice a second it throws its first garrison at the first building it does not own.</summary>
public sealed class AutoSelector : BaseBuildingSelector
{
    private const float SEARCHING_INTERVAL_SEC = 0.5f;

    public override void Init(
        PlayerController controller,
        BattleState battleState,
        AbilityFactoryMaker abilityFactoryMaker,
        PoolRepository poolRepository,
        BattleGraphicsRepository graphicsRepository,
        BattleEventsObserver battleEventsObserver
    )
    {
        // The base must run first, because the routine reads the controller and battle state.
        base.Init(
            controller,
            battleState,
            abilityFactoryMaker,
            poolRepository,
            graphicsRepository,
            battleEventsObserver
        );
        StartRoutine(SearchBuildings());
    }

    public override void OnAllControllersInitialized() { }

    private IEnumerator SearchBuildings()
    {
        while (true)
        {
            // With no garrisoned building of its own the source is null, and the pass is skipped
            // without ending the routine.
            var source = battleState.Buildings.Find(building =>
                building.controller == controller && building.warriorsAmount.Value > 0
            );
            if (battleState.Buildings.Find(building => building.controller != controller) is { } target)
                source?.TrySendSquadsTo(target.clickableUnit, controller.player);
            yield return Wait.Seconds(SEARCHING_INTERVAL_SEC);
        }
    }
}
