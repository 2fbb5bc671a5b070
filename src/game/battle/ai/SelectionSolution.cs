namespace Hexhold.BattleAI;

/// <summary>A sending that the computer has decided on, toward a unit or else toward a point.</summary>
public readonly record struct SelectionSolution(
    BuildingPresenterProxy SelectedBuilding,
    ClickableUnit? ClickableTarget,
    Vector2 PositionTarget,
    int Count,
    bool IsByPosition
)
{
    public static SelectionSolution ToBuilding(BuildingPresenterProxy from, BuildingPresenterProxy to, int count) =>
        new(from, to.clickableUnit, default, count, IsByPosition: false);

    public static SelectionSolution ToPoint(BuildingPresenterProxy from, Vector2 to, int count) =>
        new(from, null, to, count, IsByPosition: true);
}
