/*
 * Maps cells to scene positions on a board whose halves hang from pivots, and works out sorting
 * orders. SetObjectToLogicalPosition first turns the point round if invertXY is set, then places
 * the object, then sorts it by the turned point. Pinned objects become children of one island and
 * so move with it, whereas unpinned ones and LogicalToWorldPosition are measured from the pivot of
 * both islands.
 */
namespace Hexhold.Animation;

/// <summary>A board of two islands that can move apart and be seen from either end.</summary>
public sealed class AALogicalSpaceDrovemere : AALogicalSpace
{
    public const float CellSizeX = 0.55f;
    public const float CellSizeY = 0.44f;
    public const float CellSizeA = 0.33f;
    public const float MapSizeX = 18;
    public const float MapSizeY = 32;
    public const float MapSizeA = 28;
    public const float MapDiagonal2D = 36.715118f;
    public const float MapDiagonal3D = 46.173592f;
    private const float IslandSizeY = MapSizeY / 2;

    /// <summary>Figures up to this altitude are sorted as if they stood on the ground.</summary>
    private const float GroundedAltitude = 2;

    internal SceneObject _bothIslandsPivot = null!;
    internal SceneObject _upperIslandPivot = null!;
    internal SceneObject _lowerIslandPivot = null!;

    /// <summary>
    /// One cell of y weighs 72, more than the 36 of the whole board's width, so x only settles ties
    /// at the same y; one cell of altitude weighs as much as 8 rows.
    /// </summary>
    private readonly Vector3 _logicalPositionToOrderMultiplier = new(2, 72, 576);

    public SceneObject BothIslandsPivot => _bothIslandsPivot;
    public SceneObject UpperIslandPivot => _upperIslandPivot;
    public SceneObject LowerIslandPivot => _lowerIslandPivot;
    public override Vector3 CellSize => new(CellSizeX, CellSizeY, CellSizeA);
    public override float TrajectoryDistanceForMaxAltitude => MapDiagonal2D;

    public override bool Initialize() => true;

    public Vector3 LogicalToIslandsPosition(Vector3 logicalPosition) =>
        Project(Oriented(logicalPosition), useAltitude: true);

    public override Vector3 LogicalToWorldPosition(Vector3 logicalPosition) =>
        _bothIslandsPivot.TransformPoint(LogicalToIslandsPosition(logicalPosition));

    public override int LogicalPositionToSortingOrder(Vector3 pos)
    {
        // Smaller y sorts higher. (9, 10, 0) becomes (9, 22, -14), which gives 18 + 1584 - 8064 =
        // -6462 before clamping.
        var fromBack = new Vector3(pos.X, MapSizeY - pos.Y, pos.Z - MapSizeA / 2);
        return AAMathf.ClampSortingOrder((int)Vector3.Dot(fromBack, _logicalPositionToOrderMultiplier));
    }

    public override void SetObjectToLogicalPosition(
        IPositionable obj,
        Vector3 logicalPosition,
        bool pinToGround,
        bool useAltitude
    )
    {
        var position = Oriented(logicalPosition);
        if (obj.canDrivePosition)
            Place(obj.Object, position, pinToGround, useAltitude);
        // Only the order is flattened, since the object is already placed; altitude 1.5 would
        // otherwise add 864, or 12 rows.
        if (obj is AtlasAnimator && position.Z <= GroundedAltitude)
            position.Z = 0;
        obj.sortingOrder = LogicalPositionToSortingOrder(position);
    }

    public override void DetachObjectFromParent(IPositionable obj) => obj.Object.SetParent(_bothIslandsPivot);

    /// <summary>
    /// A half turn about the board's centre: (3, 5) becomes (15, 27).
    /// </summary>
    private Vector3 Oriented(Vector3 p) => invertXY ? new(MapSizeX - p.X, MapSizeY - p.Y, p.Z) : p;

    private void Place(SceneObject obj, Vector3 position, bool pinToGround, bool useAltitude)
    {
        if (pinToGround)
        {
            // The upper island counts y from its own edge: 20 becomes 4, and 16 itself becomes 0.
            var isUpper = position.Y >= IslandSizeY;
            obj.SetParent(isUpper ? _upperIslandPivot : _lowerIslandPivot, keepWorldPose: false);
            obj.LocalPosition = Project(isUpper ? position.WithY(position.Y - IslandSizeY) : position, useAltitude);
            return;
        }
        if (obj.Parent == null)
            obj.SetParent(_bothIslandsPivot, keepWorldPose: false);
        obj.Position = _bothIslandsPivot.TransformPoint(Project(position, useAltitude));
    }
}
