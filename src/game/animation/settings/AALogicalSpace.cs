namespace Hexhold.Animation;

/// <summary>Turns logical positions (ground x and y, altitude z, in cells) into scene positions and sorting orders.</summary>
public abstract class AALogicalSpace : Component
{
    /// <summary>The scene size of one cell along x, y and altitude.</summary>
    public abstract Vector3 CellSize { get; }
    public Vector3 WorldToLogicalScale => Vector3.One / CellSize;
    public bool invertXY { get; set; }

    /// <summary>The length of a flight, in cells, from which its arc reaches full height.</summary>
    public abstract float TrajectoryDistanceForMaxAltitude { get; }

    public abstract Vector3 LogicalToWorldPosition(Vector3 logicalPosition);

    public abstract int LogicalPositionToSortingOrder(Vector3 pos);

    public abstract void SetObjectToLogicalPosition(
        IPositionable obj,
        Vector3 logicalPosition,
        bool pinToGround,
        bool useAltitude
    );

    public abstract void DetachObjectFromParent(IPositionable obj);

    public abstract bool Initialize();

    /// <summary>Scales cells to scene units, and shows the altitude as height on the screen if asked to.</summary>
    protected Vector3 Project(Vector3 logicalPosition, bool useAltitude)
    {
        var position = logicalPosition * CellSize;
        return useAltitude ? position.WithY(position.Y + position.Z) : position;
    }
}
