namespace Hexhold.BattleAI;

/// <summary>The buildings that together can cover what a target needs.</summary>
public readonly record struct SendList(
    BuildingPresenterProxy toBuilding,
    List<BuildingPresenterProxy> fromBuildings,
    float averageSuccess
);
