/*
 * Checks path finding on a NavMesh and the agents that walk on it, with meshes made from plain
 * predicates that say which points are walkable. The path tests fill the shared _path through
 * CalculatePath and examine it with Corners and Legs. The agent tests first put a NavSurface into
 * the scene, then place agents with Warp, give them a goal or a ready path, and let time run with
 * Seconds before they look at positions. Warp has to come before SetDestination, since an agent
 * without a place on the mesh refuses a goal.
 */
namespace Hexhold.Engine.Tests;

public sealed class NavigationTests : EngineTest
{
    private static readonly Rect Area = new(-20, -10, 40, 20);

    /// <summary>A wall down the middle, with a gate near the top.</summary>
    private readonly NavMesh _gated = new(Area, 0.5f, point => MathF.Abs(point.X) > 1 || point.Y is > 5 and < 7);

    /// <summary>
    /// Each CalculatePath refills this one object, so Corners and Legs must be read before the next
    /// call.
    /// </summary>
    private readonly NavPath _path = new();

    [Fact]
    public void APathIsStraightInTheOpenAndTautRoundAWall()
    {
        _gated.CalculatePath(At(-10, 0), At(-3, -7), _path);
        Assert.Equal([At(-10, 0), At(-3, -7)], Corners());

        _gated.CalculatePath(At(-10, 0), At(10, 0), _path);
        Assert.Equal(NavPathStatus.Complete, _path.Status);
        // The taut way bends at both lower corners of the gate: from (-10, 0) to (-1, 5) is the
        // root of 81 + 25, about 10.3, then 2 across the wall and 10.3 down again, 22.6 in all. A
        // longer path is tolerated up to 4%; a shorter one would have to cut through the wall.
        var shortest = 2 * MathF.Sqrt(9 * 9 + 5 * 5) + 2;
        Assert.InRange(Legs().Sum(leg => Vector3.Distance(leg.First, leg.Second)), shortest, shortest * 1.04f);
    }

    [Fact]
    public void NoLegOfAnyPathCrossesAnObstacle()
    {
        // ToList fixes the rocks once. A lazy query would draw forty new points at each call of
        // the predicate.
        var rocks = Enumerable.Range(0, 40).Select(_ => RandomPoint().XZ).ToList();
        var mesh = new NavMesh(Area, 0.5f, point => rocks.All(rock => Vector2.Distance(rock, point) > 1.4f));
        for (var trial = 0; trial < 300; trial++)
        {
            mesh.CalculatePath(RandomPoint(), RandomPoint(), _path);
            foreach (var (from, to) in Legs())
            {
                // Takes a hundred samples inside the leg, from 0.003 to about 0.993, and so leaves
                // out the corners themselves.
                for (var along = 0.003f; along < 1; along += 0.01f)
                    Assert.True(mesh.IsWalkable(Vector3.Lerp(from, to, along)), $"{from} to {to}");
            }
        }
    }

    /// <summary>
    /// The wall has no gate here. A goal at x = 10 cannot be reached, so the path is Partial. One
    /// at x = -0.6 lies inside the wall, 0.4 behind its face, and counts as Complete although the
    /// path stops short of it. Both paths end at the face, x = -1, level with the goal.
    /// </summary>
    [Theory]
    [InlineData(10, NavPathStatus.Partial)]
    [InlineData(-0.6f, NavPathStatus.Complete)]
    public void AGoalBehindOrInsideAWallLeadsUpToTheWall(float goalX, NavPathStatus status)
    {
        new NavMesh(Area, 0.5f, point => MathF.Abs(point.X) > 1).CalculatePath(At(-10, 0), At(goalX, 3.2f), _path);
        Assert.Equal(status, _path.Status);
        Assert.True(Vector3.Distance(At(-1, 3.2f), Corners()[^1]) < 0.1f);
    }

    [Fact]
    public void AnAgentHaltsOnItsGoalAndKeepsItsPathWhileStopped()
    {
        SceneObject.Create("Surface").Add(new NavSurface(_gated));
        var agent = new NavAgent { IsStopped = true };
        // Both calls must fail: the agent has no place on the mesh yet, and z = 100 lies outside
        // Area, which ends at 10.
        Assert.False(agent.SetDestination(At(10, 0)));
        Assert.False(agent.Warp(At(0, 100)));
        Assert.True(agent.Warp(At(-10, 0)) && agent.SetDestination(At(10, 0)));
        Seconds(1);
        Assert.Equal(At(-10, 0), agent.Position);

        agent.IsStopped = false;
        // The way through the gate is some 22.6 units long, so nine seconds are enough only at an
        // average above 2.5 units a second.
        Seconds(9);
        Assert.True(Vector3.Distance(At(10, 0), agent.Position) < 0.05f);
        Assert.True(agent.Velocity.Length() < 0.2f);
    }

    [Fact]
    public void AThousandAgentsGetThroughAGateWithoutAllocating()
    {
        SceneObject.Create("Surface").Add(new NavSurface(_gated));
        var agents = Enumerable.Range(0, 1000).Select(_ => new NavAgent { Radius = 0.1f }).ToList();
        foreach (var agent in agents)
        {
            agent.Warp(RandomPoint().WithX(Rng.Range(-19f, -3f)));
            agent.SetDestination(RandomPoint().WithX(Rng.Range(5f, 19f)));
        }
        // A warm-up: what the first frames allocate stays out of the measurement below.
        Seconds(2);

        var before = GC.GetAllocatedBytesForCurrentThread();
        Seconds(20);
        // The budget is 16 bytes for each of the thousand agents over all twenty seconds, far too
        // little for an allocation per agent and frame.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 16_000);
        Assert.All(agents, agent => Assert.True(agent.RemainingDistance < 1));
    }

    /// <summary>
    /// A lower Priority number means more important. Both start on the very same point, where their
    /// distance gives no direction to part in; the lord may drift less than 0.1, so the page has to
    /// make nearly the whole gap.
    /// </summary>
    [Fact]
    public void OverlappingAgentsPartAndTheLessImportantOneGivesWay()
    {
        SceneObject.Create("Surface").Add(new NavSurface(_gated));
        var (lord, page) = (new NavAgent { Priority = 0 }, new NavAgent { Priority = 99 });
        lord.Warp(At(-10, 0));
        page.Warp(At(-10, 0));
        Seconds(3);
        Assert.True(Vector3.Distance(lord.Position, page.Position) > 0.95f);
        Assert.True(Vector3.Distance(lord.Position, At(-10, 0)) < 0.1f);
    }

    [Fact]
    public void ColumnsPassEachOtherInAGateAndNobodyIsPushedIntoTheWall()
    {
        SceneObject.Create("Surface").Add(new NavSurface(_gated));
        var agents = Enumerable.Range(0, 60).Select(_ => new NavAgent { Radius = 0.6f }).ToList();
        foreach (var (i, agent) in agents.Index())
        {
            // An even i gives -1, an odd one +1, so neighbours in the list stand on opposite sides
            // of the wall.
            var side = i % 2 * 2 - 1;
            // The integer division i / 12 makes five ranks a side, 4 to 10 units from the middle,
            // and i % 12 - 3 spreads z from -3 to 8. For i = 13 the place is (5.5, -2). Ranks are
            // 1.5 apart and neighbours within one 2, more than the 1.2 of two radii, so nobody
            // starts in an overlap.
            agent.Warp(At(side * (4 + i / 12 * 1.5f), i % 12 - 3));
            agent.SetDestination(At(-side * 17, 0));
        }

        // Looks after every 0.05 of the 30 seconds, since an agent pushed into the wall could be
        // out again by the end.
        for (var i = 0; i < 600; i++)
        {
            Seconds(0.05f);
            Assert.All(agents, agent => Assert.True(_gated.IsWalkable(agent.Position)));
        }
        // Destinations lie at x = 17 or -17, so the quotient is positive only on the goal's side
        // of the wall; above 0.3 means more than 5.1 past the middle, whichever way the agent
        // went.
        Assert.All(agents, agent => Assert.True(agent.Position.X / agent.Destination.X > 0.3f));
    }

    [Theory]
    [InlineData(10)]
    [InlineData(-7)]
    public void TwoWhoGoToOnePlaceByOppositeWaysPassEachOther(float goalX)
    {
        // A lane that is open at both ends.
        var mesh = new NavMesh(Area, 0.5f, point => point.X is > -8 or (> -12 and < -10) || MathF.Abs(point.Y) > 7);
        SceneObject.Create("Surface").Add(new NavSurface(mesh));
        var walkers = new List<NavAgent>();
        foreach (var end in new[] { -4, 4 })
        {
            var walker = new NavAgent();
            // The path starts at one end of the lane, but the walker is then put 8 units away
            // towards the other. A path from where it stands would leave by the nearer end, and
            // the two would never meet.
            mesh.CalculatePath(At(-11, end), At(goalX, 0), _path);
            walker.Warp(At(-11, -end));
            walker.SetPath(_path);
            walkers.Add(walker);
        }
        Seconds(20);
        // Both want the same spot and cannot share it, hence the wide limit.
        Assert.All(walkers, walker => Assert.True(walker.RemainingDistance < 2));
    }

    /// <summary>
    /// A standing agent must be passed at more than 0.8 from its centre, a placed obstacle at more
    /// than 1.8. The last case sets Lane to 1 and moves the obstacle sideways by the same 1, so
    /// that it still stands in the way.
    /// </summary>
    [Theory]
    [InlineData(false, 0, 0.8f)]
    [InlineData(true, 0, 1.8f)]
    [InlineData(true, 1, 1.8f)]
    public void AWalkerGoesRoundWhatStandsOnItsPath(bool isObstacle, float lane, float berth)
    {
        SceneObject.Create("Surface").Add(new NavSurface(_gated));
        var (spot, goal) = (At(-10, lane), At(-2, 0));
        var (walker, bystander) = (new NavAgent { Acceleration = 24 }, new NavAgent());
        if (isObstacle)
            new NavObstacle(new Vector2(2, 3)).Place(spot);
        else
            bystander.Warp(spot);
        _gated.CalculatePath(At(-18, 0), goal, _path);
        walker.Warp(_path[0]);
        walker.SetPath(_path);
        walker.Lane = lane;

        for (var i = 0; i < 180; i++)
        {
            Seconds(0.05f);
            Assert.True(Vector3.Distance(walker.Position, spot) > berth, $"It walks through at {walker.Position}.");
        }
        Assert.True(Vector3.Distance(walker.Position, goal) < 0.1f);
    }

    [Fact]
    public void SomebodyWhoStandsBesideABuildingHoldsNobodyUpThere()
    {
        var mesh = new NavMesh(Area, 0.5f, _ => true);
        SceneObject.Create("Surface").Add(new NavSurface(mesh));
        new NavObstacle(new Vector2(2.6f, 1.9f)).Place(At(0, 0));
        var stranded = new List<NavAgent>();
        for (var degrees = 0; degrees < 360; degrees += 10)
        {
            var (walker, guard) = (new NavAgent(), new NavAgent());
            guard.Warp(OnEdge(degrees + 25));
            walker.Warp(OnEdge(degrees));
            // The goal lies 170 degrees on, not 180, so the shorter way round the building is the
            // one past the guard, who stands 25 degrees on.
            mesh.CalculatePath(walker.Position, OnEdge(degrees + 170) * 3, _path);
            walker.SetPath(_path);
            Seconds(12);
            if (walker.RemainingDistance > 1)
                stranded.Add(walker);
            // Both leave, or they would stand in the way of the next pair.
            walker.Leave();
            guard.Leave();
        }
        Assert.Empty(stranded);

        static Vector3 OnEdge(float degrees) => (Maths.Direction(degrees) * new Vector2(2.5f, 1.8f)).ToXZ();
    }

    [Fact]
    public void TwoWhoMetAtAWallInACrowdGoTheirWaysWhenItHasGone()
    {
        SceneObject.Create("Surface").Add(new NavSurface(_gated));
        var walkers = new List<NavAgent>();
        // The two ways cross: the lower walker heads up and the upper one down, with two
        // bystanders close in front of them.
        foreach (var (from, to) in new[] { (At(1, -0.5f), At(4.5f, 2)), (At(1, 1), At(8, -4)) })
        {
            var walker = new NavAgent { Acceleration = 24 };
            walker.Warp(from);
            // x = 1 fails the mesh's test of |x| > 1, so the path begins at the position the
            // walker really got and not at the one asked for.
            _gated.CalculatePath(walker.Position, to, _path);
            walker.SetPath(_path);
            walkers.Add(walker);
        }
        var (bystander, other) = (new NavAgent(), new NavAgent());
        bystander.Warp(At(1.5f, -0.5f));
        other.Warp(At(2, 0.5f));
        Seconds(1.5f);
        bystander.Leave();
        other.Leave();
        Seconds(6);
        Assert.All(walkers, walker => Assert.True(walker.RemainingDistance < 1));
    }

    /// <summary>
    /// The second argument is the Z of the world, which the mesh predicates see as point.Y.
    /// </summary>
    private static Vector3 At(float x, float z) => new(x, 0, z);

    /// <summary>
    /// Keeps 1 unit away from the border of Area, but may well fall inside a wall or a rock.
    /// </summary>
    private static Vector3 RandomPoint() => At(Rng.Range(-19f, 19f), Rng.Range(-9f, 9f));

    private Vector3[] Corners() => [.. Enumerable.Range(0, _path.CornerCount).Select(index => _path[index])];

    /// <summary>
    /// Pairs each corner with its successor: n corners give n - 1 legs, and fewer than two give
    /// none.
    /// </summary>
    private IEnumerable<(Vector3 First, Vector3 Second)> Legs() => Corners().Zip(Corners().Skip(1));
}
