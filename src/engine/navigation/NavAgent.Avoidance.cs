namespace Hexhold.Engine;

public sealed partial class NavAgent
{
    /// <summary>Degrees. Short of a right angle, so that those who find no way through queue up and do not wander off.</summary>
    private const float WidestDetour = 80f;

    /// <summary>Degrees per second.</summary>
    private const float DetourRate = 240f;

    /// <summary>The share of its speed that an agent puts up with losing before it tries another way.</summary>
    private const float BearableLoss = 0.3f;

    /// <summary>This close to its goal an agent shoulders through, or those who share it would circle for ever.</summary>
    private const float LastStretch = 1f;

    /// <summary>Goals closer than this are one place, at which the agents queue from whichever side they come.</summary>
    private const float SamePlace = 4f;

    /// <summary>An agent does not wait behind those whose priority number is this much higher.</summary>
    private const int RightOfWay = 40;

    /// <summary>Slower agents have halted, or are held up.</summary>
    private const float HaltingSpeed = 0.5f;

    private const float SecondsOutOfLane = 1f;

    /// <summary>What its neighbours' overlaps would shift it by.</summary>
    internal Vector2 Push;

    /// <summary>The part of <see cref="_intent"/> that would carry it into its neighbours, reversed.</summary>
    private Vector2 _resistance;

    /// <summary>The velocity that its path asked for in the last frame.</summary>
    private Vector2 _wanted;

    /// <summary>The velocity it was trying for in the last frame, detour included.</summary>
    private Vector2 _intent;

    /// <summary>How far it heads off its way to get round others, in degrees.</summary>
    private float _detour;

    /// <summary>The way it goes round an obstacle: to the left if positive, and 0 away from any.</summary>
    private float _side;

    /// <summary>How much ground it keeps free around its radius.</summary>
    public float Elbowroom { get; set; }

    /// <summary>Whether those behind it may go through its ranks when it halts. Among themselves such agents still queue.</summary>
    public bool LetsPass { get; set; }

    internal float Reach => Radius + Elbowroom;

    /// <summary>Those who stand give way less than those who walk, so that a front holds.</summary>
    internal float Yielding => (Priority + 1f) * (_intent == Vector2.Zero ? 0.25f : 1f);

    /// <summary>Holds the agent back from a neighbour that it touches.</summary>
    /// <param name="other">The neighbour.</param>
    /// <param name="away">The direction from the neighbour to this agent.</param>
    /// <param name="firmness">From 0 to 1.</param>
    internal void Brake(NavAgent other, Vector2 away, float firmness)
    {
        if (other.Priority - Priority >= RightOfWay || MayPassThrough(other))
            return;

        // Those who go opposite ways only jostle: waiting for each other would lock a narrow passage for good.
        if (Vector2.Dot(_wanted, other._wanted) < 0f && !MeetsAtSamePlace(other))
            return;
        var closing = -Vector2.Dot(_intent + _resistance, away) - MathF.Max(0f, -Vector2.Dot(other._velocity, away));
        if (closing > 0f)
            _resistance += away * (closing * firmness);
    }

    /// <summary>Whether the other has halted on the way that both are going, and lets the agent through.</summary>
    private bool MayPassThrough(NavAgent other) =>
        other.LetsPass
        && !LetsPass
        && other._velocity.LengthSquared() < HaltingSpeed * HaltingSpeed
        && Vector2.Dot(_wanted, other._goal - other.Point) > 0f;

    /// <summary>Whether both have come to one place, from either side of it.</summary>
    private bool MeetsAtSamePlace(NavAgent other) =>
        Vector2.DistanceSquared(_goal, other._goal) < SamePlace * SamePlace
        && Vector2.Dot(_goal - Point, other._goal - other.Point) < 0f;

    /// <summary>The velocity that comes nearest to the wanted one without walking into anybody.</summary>
    private Vector2 AvoidOthers(Vector2 wanted, float deltaTime)
    {
        var (resistance, tried) = (_resistance, _intent);
        (_resistance, _wanted) = (Vector2.Zero, wanted);
        if (wanted == Vector2.Zero || Vector2.DistanceSquared(Point, _goal) < LastStretch * LastStretch)
        {
            _detour = 0f;
            return _intent = wanted;
        }

        var turn = DetourRate * deltaTime;
        var isHeldUp = -Vector2.Dot(resistance, tried) > BearableLoss * Speed * Speed;

        // No way leads round at a wall, and two who have turned towards each other would press on for ever.
        if (isHeldUp && _isAtWall)
            _detour = 0f;
        else if (isHeldUp)
        {
            // It keeps to the side it first chose, and so works its way right round a crowd.
            var side = _detour != 0f ? _detour : Cross(tried, resistance);
            _detour = Math.Clamp(_detour + MathF.CopySign(turn, side), -WidestDetour, WidestDetour);
        }
        else
            _detour = Maths.MoveTowards(_detour, 0f, turn / 2f);

        _intent = _detour == 0f ? wanted : wanted.Rotated(_detour);
        return Vector2.Zero.MoveTowards(_intent + resistance, Speed);
    }

    /// <summary>Turns a step that leads deeper into an obstacle along its edge.</summary>
    private Vector2 AvoidObstacles(NavSurface surface, Vector2 step)
    {
        var isWalking = _intent != Vector2.Zero;
        var sideBefore = _side;
        _side = 0f;
        foreach (var obstacle in surface.Obstacles)
        {
            if (!obstacle.Covers(Point) || (isWalking && obstacle.Covers(_path.Points[_corner])))
                continue;
            var outward = obstacle.Outward(Point);
            var inward = -Vector2.Dot(step, outward);
            if (inward <= 0f)
                continue;
            if (!isWalking)
                return step + outward * inward;

            // Its lane may run through the obstacle, and would pull it back.
            _nextLaneTime = Time.Now + SecondsOutOfLane;

            // Held up by somebody beside the obstacle, its steps lead straight in, and would turn now left, now right.
            var side = Cross(outward, step);
            _side = sideBefore != 0f && MathF.Abs(side) < inward ? sideBefore : side;
            var along = new Vector2(-outward.Y, outward.X) * MathF.CopySign(step.Length(), _side);
            return surface.Mesh.IsWalkable(Point + along) ? along : step;
        }
        return step;
    }

    private static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
}
