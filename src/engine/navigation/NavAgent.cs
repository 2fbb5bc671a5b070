namespace Hexhold.Engine;

/// <summary>
/// Someone who walks on the <see cref="NavSurface"/>. It steers along its path and yields to its neighbours;
/// its owner reads <see cref="Position"/> back each frame.
/// </summary>
public sealed partial class NavAgent
{
    /// <summary>A warp or a destination farther than this from walkable ground is refused.</summary>
    public const float SnapDistance = 15f;

    /// <summary>Within this distance of a corner the agent turns as soon as it sees the next one.</summary>
    private const float CornerLookAhead = 2.5f;
    private const float CornerReach = 0.2f;

    /// <summary>How far ahead in its lane the agent aims. It makes straight for a corner within twice this.</summary>
    private const float LaneLookAhead = 1.5f;

    private const float SecondsBetweenRepaths = 0.5f;

    internal Vector2 Point;

    private readonly NavPath _path = new();
    private NavSurface? _surface;
    private Vector2 _velocity;
    private Vector2 _requested;
    private Vector2 _goal;
    private int _corner;
    private bool _isAtWall;
    private float _nextRepathTime;
    private float _nextLaneTime;

    public float Speed { get; set; } = 3.5f;

    /// <summary>Degrees per second. The agent has no facing of its own; whoever draws it may read this.</summary>
    public float AngularSpeed { get; set; } = 120f;

    public float Acceleration { get; set; } = 8f;
    public float StoppingDistance { get; set; }

    /// <summary>Slows down in time to halt on the end of the path.</summary>
    public bool AutoBraking { get; set; } = true;

    /// <summary>Plans anew when the crowd has pushed it out of sight of its next corner.</summary>
    public bool AutoRepath { get; set; } = true;

    public float Radius { get; set; } = 0.5f;

    /// <summary>How far to the left of a shared path it walks where there is room. A path of its own ends that.</summary>
    public float Lane { get; set; }

    /// <summary>From 0 to 99. Of two agents that overlap, the one with the higher number gives way more.</summary>
    public int Priority { get; set; } = 50;

    /// <summary>Whether the agent pushes others and is pushed by them.</summary>
    public bool IsSolid { get; set; } = true;

    /// <summary>Halts the agent without dropping its path.</summary>
    public bool IsStopped { get; set; }

    /// <summary>A destination was set and the surface has not planned the way yet.</summary>
    public bool PathPending { get; private set; }

    public bool IsOnNavMesh => _surface != null;
    public Vector3 Position => Point.ToXZ();

    public Vector3 Velocity
    {
        get => _velocity.ToXZ();
        set => _velocity = value.XZ;
    }

    /// <summary>Where the agent is headed; its own position when it has no path.</summary>
    public Vector3 Destination =>
        (
            PathPending ? _requested
            : HasPath ? _path.Points[^1]
            : Point
        ).ToXZ();

    /// <summary>The length of the way still ahead; infinite while it is being planned.</summary>
    public float RemainingDistance
    {
        get
        {
            if (PathPending)
                return float.PositiveInfinity;
            var (length, previous) = (0f, Point);
            for (var i = _corner; i < _path.Points.Count; i++)
            {
                length += Vector2.Distance(previous, _path.Points[i]);
                previous = _path.Points[i];
            }
            return length;
        }
    }

    internal int CornerCount => _path.CornerCount;

    private bool HasPath => CornerCount > 0;

    /// <summary>A snapshot of the path being followed.</summary>
    public NavPath GetPath() => _path.Clone();

    /// <summary>Puts the agent, at rest, on the walkable point closest to the position; joins the surface if need be.</summary>
    public bool Warp(Vector3 position)
    {
        if (
            NavSurface.Current is not { } surface
            || !surface.Mesh.SamplePosition(position, out var point, SnapDistance)
        )
            return false;

        if (_surface != surface)
        {
            Leave();
            _surface = surface;
            surface.Agents.Add(this);
        }
        Point = point.XZ;
        _velocity = _wanted = _intent = Vector2.Zero;
        Lane = 0f;
        ResetPath();
        return true;
    }

    /// <summary>Takes the agent off the surface until its next warp.</summary>
    public void Leave()
    {
        _surface?.Agents.Remove(this);
        _surface = null;
        ResetPath();
    }

    /// <summary>Asks for a path, which the surface plans in its next step.</summary>
    public bool SetDestination(Vector3 target)
    {
        if (_surface == null || !_surface.Mesh.SamplePosition(target, out var point, SnapDistance))
            return false;
        _requested = point.XZ;
        PathPending = true;
        return true;
    }

    /// <summary>Follows a path that was planned elsewhere.</summary>
    public bool SetPath(NavPath path)
    {
        if (_surface == null || path.Status == NavPathStatus.Invalid)
            return false;
        _path.CopyFrom(path);
        StartPath();
        return true;
    }

    /// <summary>Forgets the way, also one that is still to be planned.</summary>
    public void ResetPath()
    {
        _path.Clear();
        PathPending = false;
    }

    internal void Plan(NavMesh mesh)
    {
        mesh.CalculatePath(Position, _requested.ToXZ(), _path);
        Lane = 0f;
        StartPath();
    }

    internal void Move(NavSurface surface, float deltaTime)
    {
        var wanted = HasPath && !IsStopped && Speed > 0f ? Steer(surface.Mesh, deltaTime) : Vector2.Zero;
        _velocity = _velocity.MoveTowards(AvoidOthers(wanted, deltaTime), Acceleration * deltaTime);

        var step = _velocity * deltaTime + Push;
        Push = Vector2.Zero;
        if (step != Vector2.Zero)
            Slide(surface.Mesh, AvoidObstacles(surface, step));
    }

    /// <summary>Takes the step, or as much of it as runs along the edge of the walkable ground.</summary>
    private void Slide(NavMesh mesh, Vector2 step)
    {
        _isAtWall = !mesh.IsWalkable(Point + step);
        if (!_isAtWall)
        {
            Point += step;
            return;
        }

        var (longer, shorter) = (step.WithY(0f), step.WithX(0f));
        if (MathF.Abs(step.Y) > MathF.Abs(step.X))
            (longer, shorter) = (shorter, longer);
        if (mesh.IsWalkable(Point + longer))
            Point += longer;
        else if (mesh.IsWalkable(Point + shorter))
            Point += shorter;
    }

    private void StartPath()
    {
        _corner = Math.Max(0, Math.Min(1, _path.Points.Count - 1));
        _goal = HasPath ? _path.Points[^1] : Point;
        PathPending = false;
    }

    private Vector2 Steer(NavMesh mesh, float deltaTime)
    {
        if (AutoRepath && IsCutOff(mesh))
        {
            _nextRepathTime = Time.Now + SecondsBetweenRepaths;
            var status = _path.Status;
            _requested = PathPending ? _requested : _path.Points[^1];
            Plan(mesh);
            _path.Status = status == NavPathStatus.Partial ? status : _path.Status;
        }

        var corners = _path.Points;
        while (_corner < corners.Count - 1 && CanLeaveCorner(mesh, deltaTime))
            _corner++;

        var ahead = corners[_corner] - Point;
        var distance = ahead.Length();
        if (Lane != 0f && Time.Now >= _nextLaneTime && TryKeepLane(mesh, out var inLane))
            return inLane * Speed;
        if (_corner < corners.Count - 1)
            return ahead.Normalized * Speed;

        if (distance < StoppingDistance)
            return Vector2.Zero;
        var limit = AutoBraking ? MathF.Sqrt(2f * Acceleration * distance) : Speed;
        return ahead.Normalized * MathF.Min(MathF.Min(Speed, limit), distance / deltaTime);
    }

    private bool TryKeepLane(NavMesh mesh, out Vector2 direction)
    {
        var start = _path.Points[Math.Max(0, _corner - 1)];
        var along = (_path.Points[_corner] - start).Normalized;
        var aim =
            start + along * (Vector2.Dot(Point - start, along) + LaneLookAhead) + new Vector2(-along.Y, along.X) * Lane;
        direction = (aim - Point).Normalized;
        return _detour == 0f
            && !_isAtWall
            && Vector2.Dot(_path.Points[_corner] - Point, along) > 2f * LaneLookAhead
            && mesh.IsWalkable(aim);
    }

    private bool IsCutOff(NavMesh mesh) =>
        _isAtWall && Time.Now >= _nextRepathTime && !mesh.IsClearLine(Point, _path.Points[_corner]);

    private bool CanLeaveCorner(NavMesh mesh, float deltaTime)
    {
        var distance = Vector2.Distance(Point, _path.Points[_corner]);
        return distance < MathF.Max(CornerReach, Speed * deltaTime)
            || (distance < CornerLookAhead && mesh.IsClearLine(Point, _path.Points[_corner + 1]));
    }
}
