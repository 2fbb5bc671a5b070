namespace Hexhold.BattleAI;

/// <summary>A mindless player: twice a second it throws its first garrison at the first building it does not own.</summary>
public sealed class AutoSelector : BaseBuildingSelector
{
    private const float SEARCHING_INTERVAL_SEC = 0.5f;

    protected override void OnInit() => StartRoutine(SearchBuildings());

    private IEnumerator SearchBuildings()
    {
        while (true)
        {
            var source = battleState.Buildings.Find(building =>
                building.controller == controller && building.warriorsAmount.Value > 0
            );
            if (battleState.Buildings.Find(building => building.controller != controller) is { } target)
                source?.TrySendSquadsTo(target.clickableUnit, controller.player);
            yield return Wait.Seconds(SEARCHING_INTERVAL_SEC);
        }
    }
}
