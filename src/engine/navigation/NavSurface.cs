namespace Hexhold.Engine;

/// <summary>Lays a <see cref="NavMesh"/> in the scene, and each frame plans, separates and moves the agents on it.</summary>
public sealed class NavSurface(NavMesh mesh) : Component
{
    /// <summary>Requests beyond this wait for the next frame, so that a burst of orders causes no hitch.</summary>
    private const int PlansPerFrame = 24;

    private const float BucketSize = 1.25f;

    /// <summary>The share of an overlap that is undone per second.</summary>
    private const float Stiffness = 8f;

    /// <summary>Slower than anyone walks, so that a crowd spreads out but never stops a column.</summary>
    private const float MaxPushSpeed = 1.2f;

    /// <summary>The overlap at which an agent stops pressing into another altogether.</summary>
    private const float Cushion = 0.15f;

    private readonly int _columns = Columns(mesh);
    private readonly int _rows = Rows(mesh);
    private readonly int[] _bucketStarts = new int[Columns(mesh) * Rows(mesh) + 1];
    private Body[] _bodies = new Body[256];

    /// <summary>The surface that agents join.</summary>
    public static NavSurface? Current { get; private set; }

    public NavMesh Mesh { get; } = mesh;

    internal List<NavAgent> Agents { get; } = new(256);

    internal List<NavObstacle> Obstacles { get; } = [];

    protected override void OnEnable() => Current = this;

    protected override void OnDisable()
    {
        while (Agents.Count > 0)
            Agents[^1].Leave();
        if (Current == this)
            Current = null;
    }

    protected override void Update()
    {
        PlanPaths();
        if (Time.Delta <= 0f)
            return;

        FillBuckets();
        for (var i = 0; i < Agents.Count; i++)
        {
            if (Agents[i].IsSolid)
                PushNeighbours(i);
        }
        foreach (var agent in Agents)
        {
            agent.Push = Vector2.Zero.MoveTowards(agent.Push * (Stiffness * Time.Delta), MaxPushSpeed * Time.Delta);
            agent.Move(this, Time.Delta);
        }
    }

    private static int Columns(NavMesh mesh) => Maths.CeilToInt(mesh.Area.Width / BucketSize);

    private static int Rows(NavMesh mesh) => Maths.CeilToInt(mesh.Area.Height / BucketSize);

    private void PlanPaths()
    {
        var budget = PlansPerFrame;
        foreach (var agent in Agents)
        {
            if (!agent.PathPending)
                continue;
            agent.Plan(Mesh);

            // A straight path costs next to nothing; only searches count.
            if (agent.CornerCount > 2 && --budget == 0)
                return;
        }
    }

    private (int X, int Y) BucketAt(Vector2 point)
    {
        var local = (point - Mesh.Area.Min) / BucketSize;
        return (Math.Clamp((int)local.X, 0, _columns - 1), Math.Clamp((int)local.Y, 0, _rows - 1));
    }

    private int BucketOf(NavAgent agent)
    {
        var (x, y) = BucketAt(agent.Point);
        return x + y * _columns;
    }

    /// <summary>Sorts the solid agents by bucket, so that a row of buckets is one run of bodies.</summary>
    private void FillBuckets()
    {
        if (_bodies.Length < Agents.Count)
            _bodies = new Body[Agents.Count * 2];
        Array.Clear(_bucketStarts);
        foreach (var agent in Agents)
        {
            if (agent.IsSolid)
                _bucketStarts[BucketOf(agent)]++;
        }

        // Each bucket is filled backwards from its end.
        for (var bucket = 1; bucket < _bucketStarts.Length; bucket++)
            _bucketStarts[bucket] += _bucketStarts[bucket - 1];
        for (var i = 0; i < Agents.Count; i++)
        {
            if (Agents[i] is { IsSolid: true } agent)
                _bodies[--_bucketStarts[BucketOf(agent)]] = new Body(agent.Point, agent.Reach, i);
        }
    }

    /// <summary>Each pair is handled by its larger agent, so that a giant does not widen everybody's search.</summary>
    private void PushNeighbours(int index)
    {
        var agent = Agents[index];
        var (point, radius) = (agent.Point, agent.Reach);
        var reach = new Vector2(radius * 2f);
        var (minX, minY) = BucketAt(point - reach);
        var (maxX, maxY) = BucketAt(point + reach);
        for (var row = minY * _columns; row <= maxY * _columns; row += _columns)
        {
            foreach (ref readonly var other in _bodies.AsSpan(_bucketStarts[row + minX].._bucketStarts[row + maxX + 1]))
            {
                // One branch instead of four, which in a crowd the processor cannot foresee.
                var touching = radius + other.Radius;
                var isSmaller = other.Radius < radius | (other.Radius == radius & other.Index < index);
                if (isSmaller & Vector2.DistanceSquared(point, other.Point) < touching * touching)
                    Separate(agent, Agents[other.Index], index);
            }
        }
    }

    private static void Separate(NavAgent agent, NavAgent other, int index)
    {
        var apart = agent.Point - other.Point;
        var touching = agent.Reach + other.Reach;

        // Agents on the very same spot part along the golden angle, which spreads them evenly and repeatably.
        var distance = apart.Length();
        var direction = distance > 1e-4f ? apart / distance : Maths.Direction(index * 137.5f);
        var push = direction * (touching - distance);
        var share = agent.Yielding / (agent.Yielding + other.Yielding);
        agent.Push += push * share;
        other.Push -= push * (1f - share);

        var firmness = MathF.Min(1f, (touching - distance) / Cushion);
        agent.Brake(other, direction, firmness);
        other.Brake(agent, -direction, firmness);
    }

    /// <summary>What the search for neighbours reads, kept side by side because a crowd has so many pairs.</summary>
    private readonly record struct Body(Vector2 Point, float Radius, int Index);
}
