/*
 * Works out where a flight between two points is at a given time, as a straight line plus an arc
 * of extra altitude. One of the InitializeWith methods has to run first; each goes through Init,
 * which fixes the times, the arc's height and the shape to use. GetPosition then turns a time into
 * a fraction and hands it to GetPositionForNormalizedTime. EndPosition may be moved in mid-flight,
 * as AASpawnedProjectile does to follow a target, while times and arc stay as planned.
 */
using static Hexhold.Animation.Limits.Const;

namespace Hexhold.Animation;

/// <summary>One flight through logical space. It keeps no clock: its owner asks where it is at a time.</summary>
public sealed class MoveParams(
    TrajectoryTypes type = TrajectoryTypes.LINEAR,
    float minAltitude = 0,
    float maxAltitude = 0,
    Curve? curve = null
)
{
    public TrajectoryTypes Trajectory = type;

    /// <summary>Bounds of the arc's peak, which grows with the distance.</summary>
    public float MinAltitude = minAltitude;
    public float MaxAltitude = maxAltitude;
    public Curve? Curve = curve;
    public Vector3 StartPosition;
    public Vector3 EndPosition;
    public int StartTime;
    public int EndTime;

    /// <summary>
    /// Trajectory as it was when Init ran, or LINEAR when the arc would sag; later changes to
    /// Trajectory wait for the next flight.
    /// </summary>
    private TrajectoryTypes _actualTrajectory;
    private float _trajectoryHeight;
    private float _distance;

    public bool isEndReached { get; set; }

    public void InitializeWithMoveSpeed(Vector3 start, Vector3 end, int currentTime, float moveSpeed) =>
        InitializeWithMoveSpeedAndFakeDistance(start, end, currentTime, moveSpeed, Vector3.Distance(start, end));

    public void InitializeWithMoveDuration(Vector3 start, Vector3 end, int currentTime, int moveDuration)
    {
        Init(start, end, currentTime, moveDuration);
        isEndReached = moveDuration < MicroTime;
    }

    /// <summary>The flight lasts as long as the fake distance takes, while the real one sizes its arc.</summary>
    public void InitializeWithMoveSpeedAndFakeDistance(
        Vector3 start,
        Vector3 end,
        int currentTime,
        float moveSpeed,
        float fakeDistance
    )
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(moveSpeed);
        // Bodies that overlap give a negative distance: a gap of 3 less radii of 4 is -1, which
        // becomes 0 and ends the flight at once.
        fakeDistance = MathF.Max(fakeDistance, 0);
        Init(start, end, currentTime, AATime.ToInt(fakeDistance / moveSpeed));
        // Init has to come first, as it measures _distance.
        isEndReached = _distance == 0 || fakeDistance == 0;
    }

    /// <summary>
    /// From 100 to 300, time 150 gives 0.25. An empty span counts as finished, which also avoids
    /// dividing by zero.
    /// </summary>
    public float GetNormalizedTime(int currentLocalTime) =>
        EndTime > StartTime ? (currentLocalTime - StartTime) / (float)(EndTime - StartTime) : 1;

    public Vector3 GetPosition(int currentLocalTime) =>
        GetPositionForNormalizedTime(GetNormalizedTime(currentLocalTime));

    public Vector3 GetPositionForNormalizedTime(float time01)
    {
        if (time01 >= 1)
        {
            isEndReached = true;
            return EndPosition;
        }
        time01 = Maths.Clamp01(time01);
        var position = Vector3.Lerp(StartPosition, EndPosition, time01);
        position.Z += _trajectoryHeight * Arc(time01);
        return position;
    }

    private void Init(Vector3 start, Vector3 end, int currentTime, int duration)
    {
        StartPosition = start;
        EndPosition = end;
        StartTime = currentTime;
        EndTime = currentTime + duration;
        _distance = Vector3.Distance(start, end);
        _actualTrajectory = Trajectory;
        if (Trajectory == TrajectoryTypes.LINEAR)
            return;

        var reach = _distance / AASettings.LogicalSpace.TrajectoryDistanceForMaxAltitude;
        var peak = Maths.Clamp(MaxAltitude * reach, MinAltitude, MaxAltitude);
        // With 20 cells for full height, bounds 1 and 6 and a flight of 10 cells, the peak is 3;
        // ends at altitudes 0 and 2 average 1, so the arc adds 2.
        _trajectoryHeight = peak - (start.Z + end.Z) / 2;
        if (_trajectoryHeight < 0)
            _actualTrajectory = TrajectoryTypes.LINEAR;
    }

    private float Arc(float u) =>
        _actualTrajectory switch
        {
            TrajectoryTypes.HALF_SINE => MathF.Sin(MathF.PI * u),
            TrajectoryTypes.PARABOLIC => 4 * u * (1 - u),
            TrajectoryTypes.ParabolicSharpUp => 1 - (1 - u) * (1 - u),
            TrajectoryTypes.ParabolicSharpDown => (1 - u) * (1 - u),
            TrajectoryTypes.ParabolicSlowUp => u * u,
            TrajectoryTypes.ParabolicSlowDown => 1 - u * u,
            TrajectoryTypes.CURVE => Curve?.Evaluate(u) ?? 0,
            _ => 0,
        };
}
