/*
 * Places objects by scaling cells straight to scene units, with no pivots and no use of invertXY,
 * and leaves sorting to a YSorter. Initialize reports whether that sorter is set, which
 * LogicalPositionToSortingOrder needs.
 */
namespace Hexhold.Animation;

/// <summary>The battlefield's space: a plane on which what stands lower, or flies higher, is drawn in front.</summary>
public sealed class AALogicalSpaceHollowmarch : AALogicalSpace
{
    public const float CellSizeX = 1;
    public const float CellSizeY = 1;
    public const float CellSizeA = 0.33f;

    internal YSorter? _sortingOrderCalculator;

    public override Vector3 CellSize => new(CellSizeX, CellSizeY, CellSizeA);
    /// <summary>
    /// A flight of 10 cells gets half its maximum altitude, before MoveParams applies its bounds.
    /// </summary>
    public override float TrajectoryDistanceForMaxAltitude => 20;

    public override bool Initialize()
    {
        if (_sortingOrderCalculator == null)
            LOG.LogError(nameof(AALogicalSpaceHollowmarch), "Sorting Order Calculator component not specified.");
        return _sortingOrderCalculator != null;
    }

    public override Vector3 LogicalToWorldPosition(Vector3 logicalPosition) =>
        Project(logicalPosition, useAltitude: true);

    public override int LogicalPositionToSortingOrder(Vector3 pos) => _sortingOrderCalculator!.GetSortingOrder(pos);

    public override void SetObjectToLogicalPosition(
        IPositionable obj,
        Vector3 logicalPosition,
        bool pinToGround,
        bool useAltitude
    )
    {
        // pinToGround changes nothing here, and an object whose canDrivePosition is false still
        // gets its sorting order below.
        if (obj.canDrivePosition)
            obj.Object.Position = Project(logicalPosition, useAltitude);
        obj.sortingOrder = LogicalPositionToSortingOrder(logicalPosition);
    }

    public override void DetachObjectFromParent(IPositionable obj) => obj.Object.SetParent(null);
}
