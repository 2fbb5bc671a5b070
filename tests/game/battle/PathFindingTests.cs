/*
 * Checks path searches over a small mesh, and the movement and road sums that go with them. The
 * constructor builds a scene with one pooled agent, the mesh and the helper, and drives the
 * finder's tasks on each update. Requests go through Ask or the helper and are answered in later
 * frames, so a test has to step before it looks at results. Paths are kept in a static cache that
 * Dispose empties.
 */
namespace Hexhold.Tests.Battle;

public sealed class PathFindingTests : EngineTest
{
    /// <summary>
    /// The mesh ends at y = 10, so no path starts or ends here.
    /// </summary>
    private static readonly Vector2 OffTheField = new(0, 500);

    private readonly NavMeshPathFinder _finder;
    private readonly NavigationHelper _helper;

    public PathFindingTests()
    {
        var root = new SceneObject("Battle");
        // With a single agent the searches wait for one another, so one that got stuck would hold
        // up those behind it.
        var agents = root.Add(new SceneObjectPool { _template = NavMeshPathfinderAgent.Template, maxInstances = 1 });
        _finder = root.Add(new NavMeshPathFinder { _agentsPool = agents });
        root.Add(new BattleManager { _pathFinder = _finder });

        // A wall with a gap at its northern end, and an island in the far east.
        var mesh = new NavMesh(
            new Rect(-20, -10, 40, 20),
            0.5f,
            point => (MathF.Abs(point.X - 3) > 1 || point.Y > 8) && point.X is < 14 or > 16
        );
        root.Add(new NavSurface(mesh));
        _helper = root.Add<NavigationHelper>();
        root.SetParent(SceneObject.Create("Scene"));
        Streams.EveryUpdate.Subscribe(_ => _finder.UpdateSearchTasks());
    }

    public override void Dispose()
    {
        // The cache outlives the scene, and a path left in it could answer a request of the next
        // test.
        NavMeshPathCache.Clear();
        base.Dispose();
    }

    [Fact]
    public void EqualRequestsShareAPathAndMirroredOnesDoNot()
    {
        // The first and third requests are equal and must get the same path object. The second has
        // the same length with x and y swapped, so a key that ignored their order would mix them
        // up.
        var answers = Ask((Vector2.Zero, new(-5, 0)), (Vector2.Zero, new(0, -5)), (Vector2.Zero, new(-5, 0)));
        Assert.Equal([new(-5, 0), new(0, -5), new(-5, 0)], answers.Select(path => path.lastCornerPosition));
        Assert.Same(answers[0], answers[2]);
        Assert.Equal(1, _finder.maxEnqueued);
    }

    [Fact]
    public void ASearchThatCannotStartIsUnreachableAndHoldsNobodyUp()
    {
        ExpectError("Failed to set destination for task");
        // The first path costs 5, from sides 3 and 4. A target or a start off the mesh and the
        // island beyond x = 16 cost infinity, and a path to its own start costs 0 but keeps one
        // corner. The last request proves that the queue moves on after the failures.
        var answers = Ask(
            (Vector2.Zero, new(-3, 4)),
            (Vector2.Zero, OffTheField),
            (OffTheField, Vector2.Zero),
            (new(-1, 1), new(-1, 1)),
            (Vector2.Zero, new(18, 0)),
            (Vector2.Zero, new(0, 2))
        );
        Assert.Equal(
            [5, float.PositiveInfinity, float.PositiveInfinity, 0, float.PositiveInfinity, 2],
            answers.Select(path => ReactiveNavMesh2DUtils.GetPathCost(path, rawMagnitude: true))
        );
        Assert.Equal([new Vector2(-1, 1)], answers[3].corners);
    }

    [Fact]
    public void TheNearestObjectIsTheShortestWalkAndARestartDropsTheQuestion()
    {
        // The target at x = 5 is nearest in a straight line, but the way leads round the wall
        // through the gap above y = 8 and takes about 18, against 9 to the second target. The
        // third cannot be reached.
        Marker[] targets = [Mark(5, 0), Mark(-9, 0), Mark(18, 0)];
        var found = new List<Marker>();
        _helper.FindNearestObjectFromPoint(Vector2.One, targets).Subscribe(found.Add);
        // Drops the question asked just before, which therefore gets no answer. The empty list
        // further down gets none either, so one marker is found.
        _helper.Init();
        _helper.FindNearestObjectFromPoint(Vector2.Zero, targets).Subscribe(found.Add);
        _helper.FindNearestObjectFromPoint(Vector2.Zero, Array.Empty<Marker>()).Subscribe(found.Add);
        Step(30);
        Assert.Equal([targets[1]], found);
    }

    [Fact]
    public void AnAgentMeasuresTargetsWithItsOwnPathsAndFailsWithoutAny()
    {
        var agent = SceneObject.Create("Boss").Add(new NavMeshAgent2D { disablePathCaching = true, isStopped = true });
        Marker[] targets = [Mark(-4, 0), Mark(0, -4), Mark(OffTheField.X, OffTheField.Y)];
        var (nearest, failure) = (default(Marker), default(Exception));
        agent.FindNearestObject(targets).Subscribe(target => nearest = target);
        // Unlike the helper, which stays silent, the agent answers an empty list with an error.
        agent.FindNearestObject(Array.Empty<Marker>()).Subscribe(_ => { }, result => failure = result.Exception);
        Step(10);
        Assert.Same(targets[1], nearest);
        Assert.Equal("There is no targets in list", failure?.Message);
    }

    [Theory]
    [InlineData(3.4f, 1.66f)]
    [InlineData(3.6f, 0)]
    [InlineData(0, 7)]
    public void ARoadCountsTheLengthThatLiesWithinReachOfABuilding(float beside, float length)
    {
        Vector2[] road = [new(-10, 0), new(-0.5f, 0), new(0.5f, 0), new(10, 0)];
        // The reach is passed squared. At 3.4 beside the road, half the chord is sqrt(12.25 -
        // 11.56) = 0.83, so 1.66 lies within reach, spread over three segments: 0.33 + 1 + 0.33.
        Assert.Equal(length, ScenePathsInfo.GetIntersectionLength(new Vector2(0, beside), 3.5f * 3.5f, road), 0.01f);
    }

    [Fact]
    public void AFlierGathersSpeedUpToItsLimitAndComesRound()
    {
        var flier = new DynamicMovement { destination = new Vector2(100, 0) };
        List<float> speeds = [];
        for (var step = 0; step < 10; step++)
        {
            // From the eighth step the flier is beyond its destination. It has to lose speed by
            // the same 0.1 a step that it gained, not turn round at once.
            flier.Update(step < 7 ? Vector2.Zero : new Vector2(200, 0));
            speeds.Add(MathF.Round(flier.direction.X * 10));
        }
        Assert.Equal([1, 2, 3, 4, 5, 5, 5, 4, 3, 2], speeds);
    }

    private static Marker Mark(float x, float y)
    {
        var marker = SceneObject.Create("Target").Add<Marker>();
        marker.Object.Position = new Vector3(x, y, 0);
        return marker;
    }

    /// <summary>
    /// Subscribes to all requests before the first step, so that they are pending together. Answers
    /// are listed as they arrive, and the tests rely on that being the order of asking.
    /// </summary>
    private List<NavMeshPath2D> Ask(params (Vector2 From, Vector2 To)[] requests)
    {
        var answers = new List<NavMeshPath2D>();
        foreach (var (from, to) in requests)
            _helper.CalculatePath(from, to).Subscribe(answers.Add);
        Step(30);
        return answers;
    }

    private sealed class Marker : Component;
}
