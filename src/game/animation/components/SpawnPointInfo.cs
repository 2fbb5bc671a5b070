namespace Hexhold.Animation;

/// <summary>Where a spawn point was when it was last asked for.</summary>
public sealed class SpawnPointInfo
{
    public Vector3 worldPosition;
    public Vector3 logicalPosition;

    /// <summary>The clock's update number at the last refresh.</summary>
    internal uint lastUpdate = uint.MaxValue;
}
