/*
 * Turns a point id into a logical position on an ellipse's rim, at the animator's angle plus a
 * fixed offset; a bad id or an empty slot is logged and gives the default vector.
 */
namespace Hexhold.Animation;

/// <summary>Spawn points on the rims of ellipses, turning with the animator.</summary>
public sealed class EllipseSpawnPointProvider : SpawnPointProvider
{
    internal AATransform _AATransform = null!;
    internal float _angleOffset = 90;

    /// <summary>One a point id.</summary>
    internal EllipseArea?[] _ellipseAreas = [];

    public override Vector3 GetSpawnPointLogicalPosition(int pointID)
    {
        // The cast makes -1 a huge number, so one comparison rejects both ends.
        if ((uint)pointID >= _ellipseAreas.Length)
            return Fail($"Bad pointID={pointID}");
        if (_ellipseAreas[pointID] is not { } area)
            return Fail($"EllipseArea is null for pointID={pointID}");

        var altitude = _AATransform.SpawnAltitudeOffset;
        var rim = Maths.Direction(_AATransform.Animator.angle + _angleOffset) * area.Radius;
        var lift = altitude * AASettings.LogicalSpace.CellSize.Z;
        // A radius of 2 at aspect ratio 2 reaches only 1 along Y.
        return new(area.Position.X + rim.X, area.Position.Y - lift + rim.Y / area.aspectRatio, altitude);
    }

    private Vector3 Fail(string problem)
    {
        Log.Error($"{problem} at {Helper.HierarchyNames(Object, "\n")}");
        return default;
    }
}
