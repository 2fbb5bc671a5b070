/*
 * Checks general helpers: text and number parsing, grid and circle geometry, buffers and tables,
 * pooling, timed streams, state machines, decisions and diagnostics. Plain functions are compared
 * with worked values, while helpers that depend on time are driven by Seconds. Where the order of
 * calls matters, TracedState and TracedDecision write into a trace list owned by the test.
 */
namespace Hexhold.Tests.App;

public sealed class HelperTests : EngineTest
{
    /// <summary>
    /// The first two formats round 59.9996 up to a minute, while the third cuts it to 59 s. Exactly
    /// one day still reads 24:00:00 in the second format. 176,461 s is 49 h and 61 s, or two days
    /// plus 01:01:01.
    /// </summary>
    [Theory]
    [InlineData(59.9996, "00:01:00", "00:01:00", "00:00:59")]
    [InlineData(86_400, "24:00:00", "24:00:00", "1 day 00:00:00")]
    [InlineData(176_461, "49:01:01", "02:01:01:01", "2 days 01:01:01")]
    public void DurationsReadAsClocks(double seconds, string hours, string days, string words) =>
        Assert.Equal(
            (hours, days, words),
            (
                Helper.ConvertDateTo_HHMMSS(seconds),
                Helper.ConvertDateTo_DDHHMMSS(seconds),
                Helper.ConvertDateTo_Days_HHMMSS(seconds, usePluralDays: true)
            )
        );

    /// <summary>
    /// Leading text is skipped, and a minus counts only directly before a digit run and ends one
    /// already begun. The lowest long must be accepted although its magnitude exceeds
    /// long.MaxValue; a number out of range is refused, not cut short.
    /// </summary>
    [Theory]
    [InlineData(" x-12y", -12L)]
    [InlineData("12-3", 12L)]
    [InlineData("--5", null)]
    [InlineData("-9223372036854775808", long.MinValue)]
    [InlineData("29223372036854775807", null)]
    public void TheFirstWholeNumberOfATextIsRead(string text, long? expected) =>
        Assert.Equal(expected, Helper.TryConvertToLongUnsafe(text, out var number) ? number : null);

    [Fact]
    public void TextsAreSplitHashedAndParsed()
    {
        Assert.Equal("HTML Parser camel Case", $"{"HTMLParser".SplitCamelCase()} {"camelCase".SplitCamelCase()}");
        // Line breaks end a piece as well as the size does, and the empty piece between two breaks
        // is dropped.
        Assert.Equal(["abc", "de", "f"], "abcde\n\nf".SplitBySize(3));
        // Each step multiplies by 31 and adds the next character: (97 × 31 + 98) × 31 + 99 =
        // 96354.
        Assert.Equal(96354, JavaString.HashCode("abc"));
        // A comma serves as a decimal point, and text that isn't a number gives 0.
        Assert.Equal([2.75f, 1.5f, 0], new[] { "2.75", "1,5", "many" }.Select(Lib.ConvertToFloat));
    }

    [Fact]
    public void RingsRunCounterClockwiseAndKeepTheirShapeAtTheEdgeOfTheMap()
    {
        Assert.Equal(
            [new(4, 4), new(3, 4), new(2, 3), new(3, 2), new(4, 2), new Vector2Int(4, 3)],
            Lib.GetPositionsByRadius(new(3, 3), 1)
        );
        // The ring around the corner keeps its cells with negative coordinates. Neighbour offsets
        // in this staggered grid depend on whether the row is odd or even, so both centres lie on
        // even rows to be comparable.
        Assert.Equal(
            Lib.GetPositionsByRadius(new(10, 10), 2).Select(cell => new Vector2Int(cell.X - 10, cell.Y - 10)),
            Lib.GetPositionsByRadius(new(0, 0), 2)
        );
    }

    /// <summary>
    /// The segments run to x = 2. In order they cross the circle, start inside it, touch it at the
    /// top, pass above it and have no length; without a hit the first point stays at zero.
    /// </summary>
    [Theory]
    [InlineData(-2, 0, 2, -1)]
    [InlineData(0, 0, 1, 1)]
    [InlineData(-2, 1, 1, 0)]
    [InlineData(-2, 3, 0, 0)]
    [InlineData(2, 0, 0, 0)]
    public void ASegmentMeetsTheUnitCircle(float fromX, float y, int count, float firstX)
    {
        var found = GeometryUtils.GetIntersectionsWithCircle(
            new(new(fromX, y), new(2, y)),
            Vector2.Zero,
            1,
            out var first,
            out _
        );
        Assert.Equal((count, firstX), (found, first.X));
    }

    [Fact]
    public void AFullRingOverwritesItsOldest()
    {
        var ring = new TimedRingBuffer<char>(3);
        // The items get the times 1 to 4, so D pushes out A, the oldest of three places.
        foreach (var item in "ABCD")
            ring.Add(item, item - 'A' + 1);
        Assert.Equal("BCD", string.Concat(ring.FindItemsLaterThan(0)));
        Assert.Equal("D", string.Concat(ring.FindItemsLaterThan(2.5f, item => item != 'C')));
        ring.ClearHead(2);
        // Dropping two from the head moves D to index 0. Its time is exactly 4, which doesn't
        // count as later than 4.
        Assert.Equal(('D', false), (ring[0], ring.HasItemsLaterThan(4)));
        Assert.Throws<ArgumentOutOfRangeException>(() => ring[1]);
    }

    [Fact]
    public void TablesAreCompletedWithoutLosingEntries()
    {
        var matrix = new SerializableMatrix<int>(2, 3)
        {
            [0, 1] = 1,
            [0, 2] = 2,
            [1, 0] = 3,
        };
        // Cells keep their row and column: the third column is cut off together with its 2, and
        // the new third row is filled with zeros.
        matrix.Resize(3, 2);
        Assert.Equal([0, 1, 3, 0, 0, 0], matrix);

        Dictionary<LetterCase, int>? counts = new() { [LetterCase.UppercaseAll] = 7 };
        DataResolver.ValidateOrInit(ref counts);
        Assert.Equal([7, 0, 0, 0, 0], counts!.Values);
        // When a key occurs twice, the last value wins instead of an exception.
        Assert.Equal(2, FieldJson.Read<StringIntDictionary>("""{"keys":["a","a"],"values":[1,2]}""").dictionary["a"]);
    }

    [Fact]
    public void APoolReusesItsCopiesAndDestroysWhatDoesNotFit()
    {
        var template = new Template<RoutineHelper>(() => new SceneObject("Copy").Add<RoutineHelper>());
        var pool = SceneObject.Create("Pool").Add(new SceneObjectPool { _template = template, maxInstances = 1 });
        var (first, second) = (
            pool.Pop<RoutineHelper>(Vector3.One),
            pool.Pop<RoutineHelper>(Vector3.One, TimeSpan.FromSeconds(1))
        );
        pool.ReturnBack(first);
        // A second return of the same copy must not take up another place in the pool.
        pool.ReturnBack(first);
        // The second copy's time of 1 s runs out, but the pool's only place is held by the first,
        // so it is destroyed.
        Seconds(1.1f);
        Assert.Equal((false, false), (first.Object.IsActive, second.IsAlive()));
        Assert.Same(first, pool.Pop<RoutineHelper>(Vector3.UnitX));
        Assert.Equal((true, Vector3.UnitX), (first.Object.IsActive, first.Position));
    }

    [Fact]
    public void PeriodicStreamsDropTheTimeBeyondTheirPeriod()
    {
        List<double> sums = [];
        List<long> counts = [];
        AdvancedObservable
            .EveryTimeWhileFixedStep(TimeSpan.FromSeconds(0.45))
            .Subscribe(sum => sums.Add(sum.TotalMilliseconds));
        AdvancedObservable.EverySecond().Subscribe(counts.Add);
        Seconds(1.2f);
        // The sum first passes 450 ms at 460. The surplus of 10 ms is dropped, so the next period
        // again ends at 460, and a third doesn't fit into 1.2 s.
        Assert.Equal([460, 460], sums);
        Assert.Equal([0, 1], counts);
    }

    [Fact]
    public void ASwitchOfStateTakesAWholeUpdateAndTheFirstTransitionWins()
    {
        List<string> trace = [];
        var (idle, first, second) = (State("idle"), State("first"), State("second"));
        idle.AddTransition(first, _ => true);
        idle.AddTransition(second, _ => true);
        var machine = new PredicatedStateMachine(idle);
        machine.UpdateFSM(1);
        machine.UpdateFSM(1);
        // Both transitions are open, and the one added first is taken. The switch uses up the
        // update in which it happens, so idle never gets an OnUpdate.
        Assert.Equal(["+idle", "-idle", "+first", "first"], trace);

        MockState State(string name) => new(new TracedState(name, trace));
    }

    [Fact]
    public void AMachineOfComponentsSwitchesOnTheFixedStepOnceItsConditionHolds()
    {
        var root = SceneObject.Create("Machine");
        var (first, ready) = (root.Add<TestSceneState1>(), root.Add<TestSceneCondition>());
        first.transitions.Add(root.Add(new CustomTransition(root.Add<TestSceneState2>(), ready)));
        root.Add(new SceneFSM { beginState = first, initializeOnLoad = true });

        // The condition is still false here, which gives the first state time to log its updates.
        Seconds(0.1f);
        ready.readyToTransit = true;
        Seconds(0.1f);

        Assert.Equal(
            [
                "Enter to the test state 1",
                "Updating test state 1",
                "Exit from the test state 1",
                "Enter to the test state 2",
                "Updating the test state 2",
            ],
            Logged.Distinct()
        );
    }

    [Fact]
    public void ADecisionRunsItsReadyChildrenInOrderAndNoGrandchild()
    {
        List<string> trace = [];
        var (root, first) = (new RootDecision(), Decision("first", true));
        first.AddDecision(Decision("grandchild", true));
        root.AddDecisions(first, Decision("unready", false), Decision("last", true));

        root.Update();

        // The unready child is passed over without ending the run, and the ready grandchild isn't
        // reached through its parent.
        Assert.Equal(["first", "last"], trace);
        Assert.Throws<ArgumentException>(() => root.AddDecision(first));

        TracedDecision Decision(string name, bool isReady) => new(name, isReady, trace);
    }

    [Fact]
    public void DiagnosticsSayWhatTheyAreGiven()
    {
        SmartLog.LogFormat("{0} of {1}", 1, Player.Player1.ToFullString());
        SmartLog.LogWarningFormat("{0}", DayOfWeek.Monday.ToFullString(withNameSpace: true));
        Assert.Equal(["1 of Player.Player1", "System.DayOfWeek.Monday"], Logged);
        Assert.EndsWith("touchID : 7 ", new PointerInfo(Vector3.One, Vector3.Zero, 7).ToString());

        // The receiver is the fault condition: false does nothing, while true throws with the
        // given message.
        false.GameDesignException("Sound data");
        Assert.Contains(
            "No price",
            Assert.Throws<GameDesignException>(() => true.GameDesignException("No price")).Message
        );
    }

    [Fact]
    public void AQueueIsSearchedByIdentityAndSortedByAComparison()
    {
        var queue = new Queue<string>(["ccc", "a", "bb"]);
        // The search compares references, so a newly built "bb" isn't found although an equal text
        // is in the queue.
        Assert.Equal(
            (true, false),
            (queue.ContainsOptimized(queue.Last()), queue.ContainsOptimized(new string('b', 2)))
        );
        Assert.Equal(["ccc", "bb", "a"], queue.Order(ComparerExtensions.Create<string>((x, y) => y.Length - x.Length)));
    }

    private sealed class TracedDecision(string name, bool isReady, List<string> trace) : DecisionNode(() => isReady)
    {
        public override void Do() => trace.Add(name);
    }

    private sealed class TracedState(string name, List<string> trace) : IState
    {
        public void OnEnter() => trace.Add("+" + name);

        public void OnUpdate(float deltaTime) => trace.Add(name);

        public void OnExit() => trace.Add("-" + name);
    }
}
