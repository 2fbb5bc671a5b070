namespace Hexhold.BattleInterface;

// Which unit a pointer means.
public sealed partial class UISelectionArrowController
{
    public float toClickAreaRadiusWorld = 10f;
    public float fromClickAreaRadiusWorld = 5f;

    /// <summary>Between two units closer than this, priority decides instead of distance.</summary>
    public float fromPriorityDistance = 1f;

    /// <summary>A hero can stand anywhere, so its arrow takes a unit only from this near.</summary>
    public float heroToClickAreaRadiusWorld = 3f;

    /// <summary>A hero stands at its feet, but players grab the figure above them.</summary>
    public Rect heroFigureWorld = new(-1.2f, 0, 2.4f, 3);

    private List<ClickableUnit> clickablesList = [];

    private ClickableUnit? ChooseSender(Vector2 pointer)
    {
        ClickableUnit? best = null;
        var bestDistance = fromClickAreaRadiusWorld;
        foreach (var unit in clickablesList)
        {
            if (IsHidden(unit) || !(MayTargetFrom(unit) || TutorGameAgent.IsAllowedBuildingMenu()))
                continue;
            var distance = Vector2.Distance(pointer, GripOf(unit, pointer));
            if (distance <= fromClickAreaRadiusWorld && (best == null || Outranks(unit, best, distance, bestDistance)))
                (best, bestDistance) = (unit, distance);
        }
        return best;
    }

    private bool Outranks(ClickableUnit unit, ClickableUnit best, float distance, float bestDistance)
    {
        if (Vector2.Distance(unit.Position.XY, best.Position.XY) <= fromPriorityDistance)
            return unit.selectionPriority > best.selectionPriority;

        // Most of a field is within reach of some building, so the player's hero gives way only to a press on one of theirs.
        var isOnOwnBest = IsOwn(best) && bestDistance <= RadiusOf(best);
        return distance < bestDistance
            && (unit.selectionPriority >= best.selectionPriority || (IsOwn(unit) && !isOnOwnBest));
    }

    private Vector2 GripOf(ClickableUnit unit, Vector2 pointer)
    {
        var place = unit.Position.XY;
        var isOnFigure = unit is ClickableMoveAgent && IsOwn(unit) && heroFigureWorld.Contains(pointer - place);
        return isOnFigure ? pointer : place;
    }

    private bool IsOwn(ClickableUnit unit) => unit.unit.controller == _playerController;

    private ClickableUnit? ChooseTarget(ClickableUnit from, Vector2 pointer)
    {
        ClickableUnit? best = null;
        var bestDistance = from is ClickableMoveAgent ? heroToClickAreaRadiusWorld : toClickAreaRadiusWorld;
        foreach (var unit in clickablesList)
        {
            if (
                unit == from
                || IsHidden(unit)
                || !TutorGameAgent.IsAllowedTargetingToBuilding(unit.unit as BuildingPresenterProxy)
            )
                continue;
            if (!unit.canAlliesFollow && IsOwn(unit))
                continue;
            var distance = Vector2.Distance(pointer, unit.Position.XY);
            if (distance < bestDistance)
                (best, bestDistance) = (unit, distance);
        }
        return best;
    }

    private static bool MayTargetFrom(ClickableUnit unit) =>
        TutorGameAgent.IsAllowedTargetingFromBuilding(unit.unit as BuildingPresenterProxy);

    private static bool IsHidden(ClickableUnit unit) =>
        BattleManager.instance is { isEnabledFogOfWar: true }
        && unit.unit.token.visibilityForHuman == FogOfWarGrid.Visibility.Hidden;

    private static float RadiusOf(ClickableUnit unit) => unit.sizeCollider.Bounds.Extents.X;

    /// <summary>The point of the unit's rim that faces the other point.</summary>
    private static Vector2 EdgeToward(ClickableUnit unit, Vector2 point) =>
        unit.Position.XY + (point - unit.Position.XY).Normalized * RadiusOf(unit);
}
