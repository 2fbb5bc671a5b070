/*
 * Checks single boss nodes, target filters, a patrol path and a target selector without a whole
 * behaviour tree around them. Dependencies are handed over through Inject or set as fields, and
 * Run then starts a node and updates it once, so an expected status is the answer to the first
 * update. Where a battle is needed, squads are made after StartBattle. Squads and spots are mostly
 * told apart by their x coordinate, which Xs prints as rounded numbers.
 */
using Hexhold.Tests.Units;

namespace Hexhold.Tests.Bosses;

public sealed class NodeTests : ArenaTest
{
    [Theory]
    [InlineData(3, false, "0 1 0", "1 0")]
    [InlineData(-1, true, "0 1", "")]
    public void AnAttackWalksItsQueue(int count, bool dequeue, string attacked, string left)
    {
        var spots = new Queue<Vector2>([new(0, 0), new(1, 0)]);
        var strategy = new Recorder();
        // Without dequeuing, a spot that was attacked goes to the back: 0, 1 and 0 again leave "1
        // 0". A count of -1 stands for the whole queue, and with dequeuing nothing is left of it.
        var attack = new AttackPositionInQueue("Hit") { _targetsCount = count, _dequeueTarget = dequeue };
        attack.Inject(new TargetsQueueWrapper<Vector2>(spots));
        attack.Inject(new BlackBoard<AttackToPositionStrategy> { { "Hit", strategy } });

        Assert.Equal(NodeStatus.Finished, Run(attack));
        Assert.Equal((attacked, left), (Xs(strategy.Attacked), Xs(spots)));
    }

    [Fact]
    public void CloseSpotsMerge()
    {
        var spots = new Queue<Vector2>([new(0, 0), new(0.5f, 0), new(5, 5)]);
        var merge = new TransformPointsInQueueToCenterIfDistanceLess();
        merge.Inject(new TargetsQueueWrapper<Vector2>(spots));
        Run(merge);
        // The first two spots lie 0.5 apart and become their centre at 0.25, while the distant one
        // keeps its value and its place behind them.
        Assert.Equal([new(0.25f, 0), new(5, 5)], spots);
    }

    [Fact]
    public void TurningToTheHeadOfAnEmptyQueueFails()
    {
        var rotator = SceneObject.Create("Boss").Add<CharacterRotator>();
        var (toSpot, toUnit) = (new RotateToPositionInQueue(), new RotateToTargetInQueue());
        toSpot.Inject(rotator);
        toUnit.Inject(rotator);
        toSpot.Inject(new TargetsQueueWrapper<Vector2>([]));
        toUnit.Inject(new NearestCombatUnitQueue([]));

        Assert.Equal((NodeStatus.Failed, NodeStatus.Failed), (Run(toSpot), Run(toUnit)));
    }

    [Theory]
    [InlineData(true, 0, "1 2 0 1 2")]
    [InlineData(true, 1, "2 1 0 2 1")]
    [InlineData(false, 0, "1 2 1 0 1")]
    public void APatrolMissesNoPoint(bool isLoop, float chanceOfBackwards, string walk)
    {
        StartBattle();
        var path = SceneObject
            .Create("Path")
            .Add(
                new EdgeColliderPathProvider
                {
                    _path = new([new(0, 0), new(1, 0), new(2, 0)]),
                    _connectEndPoints = isLoop,
                    _randomizeInitialDirection = chanceOfBackwards,
                }
            );
        path.Inject(Squad(Blue, -1));
        path.InitBehavior();
        path.Reset();

        // Where and Select are lazy, so each MoveNext is followed by its own reading of Current.
        // Point 0 is nearest to the squad at -1 and counts as reached, so a loop opens with 1, or
        // with 2 when it runs backwards. An open path turns round at its ends: 1 2 1 0 1.
        Assert.Equal(walk, Xs(Enumerable.Range(0, 5).Where(_ => path.MoveNext()).Select(_ => path.Current)));
    }

    [Theory]
    [InlineData(TargetFilterOptions.None, "")]
    [InlineData(TargetFilterOptions.Enemy, "2 3")]
    [InlineData(TargetFilterOptions.EnemyExceptNeutral, "2")]
    [InlineData(TargetFilterOptions.NeutralOnly, "3")]
    [InlineData(TargetFilterOptions.Ally, "1")]
    [InlineData(TargetFilterOptions.Any, "0 1 2 3")]
    public void AFilterAcceptsBySideAndItsMaskLosesNoneOfThem(TargetFilterOptions sides, string accepted)
    {
        Place(BuildType.Barracks, Red, 9);
        StartBattle();
        ICombatUnitPresenter[] units =
        [
            Squad(Blue, 0),
            Squad(Blue, 1),
            Squad(Red, 2),
            Squad(Player.Neutral, 3),
            BuildingAt(9),
        ];
        // The Red barracks at 9 is an enemy but no squad, so it passes under none of the options.
        // The attacker itself, at 0, passes under Any but not under Ally.
        var filter = new TargetFilter { _useCombatUnits = CombatUnitMask.Squad, _useTargets = sides };

        var passed = units.Where(unit => filter.CanUseTarget(units[0], unit)).ToList();

        Assert.Equal(accepted, Xs(passed.Select(unit => unit.logicalPosition.XY)));
        // The check goes one way: the mask may name more players than the filter accepts, but must
        // not miss the player of a unit that passed.
        Assert.All(
            passed,
            unit => Assert.True(Helper.IsPlayerInMask(unit.controller.player, filter.GetTargetPlayerMask(Blue)))
        );
    }

    [Theory]
    [InlineData(45, 135, 90, true)]
    [InlineData(45, 135, 0, false)]
    [InlineData(-30, 30, 350, true)]
    [InlineData(-30, 30, 180, false)]
    [InlineData(300, 30, 10, false)]
    public void AnAngleFilterWrapsOnlyWhenWrittenInOrder(float from, float to, float bearing, bool isAccepted)
    {
        StartBattle();
        var place = Maths.Direction(bearing) * 5;
        // A bearing of 350 equals -10 and so lies between -30 and 30. From 300 to 30 the start is
        // above the end, and the range is not carried through zero, so 10 is refused.
        var filter = new AngleTargetFilter { AngleFrom = from, AngleTo = to };
        Assert.Equal(isAccepted, filter.CanUseTarget(Squad(Blue, 0), Squad(Red, place.X, place.Y)));
    }

    [Fact]
    public void ThePrioritySelectorWorksThroughKindsAndEndsWithBuildings()
    {
        Place(BuildType.Barracks, Blue, 4);
        StartBattle();
        var hunter = Squad(Red, 0);
        Squad(Blue, 1, type: WarriorType.Archer);
        Squad(Blue, 2);
        Squad(Blue, 3, type: WarriorType.Cavalry);
        Step();
        var senses = SceneObject.Create("Senses");
        var selector = new PrioritizedSquadOrBuildingTargetSelector
        {
            attacker = hunter,
            multiTargetSelector = new AreaMultiTargetSelector
            {
                _attacker = hunter,
                _targetIdentifier = senses.AddSearchArea(radius: 9),
                _targetFilter = senses.AddEnemyFilter(Masks.AllUnits),
            },
        };

        // The elements are evaluated in order, and each MoveNext goes on from the target before
        // it. Kind outranks distance: cavalry at 3, the default squad at 2, archers at 1, and then
        // the barracks.
        ICombatUnitPresenter?[] order =
        [
            selector.GetTarget(),
            selector.MoveNext(),
            selector.MoveNext(),
            selector.MoveNext(),
        ];

        Assert.Equal("3 2 1 4", Xs(order.Select(unit => unit!.logicalPosition.XY)));
        Assert.Null(selector.MoveNext());
    }

    [Fact]
    public void AResumedWalkEndsWhereItWasBound()
    {
        Field.lairs.Add(new() { creature = FieldCreature.Giant, owner = Red });
        StartBattle();
        var giant = Scenes.Find<BossPresenter>()!;
        // Keeps the tree from giving the legs orders of its own, which would spoil the check that
        // the giant stays at zero.
        giant.behaviorTreeBridge.Interrupt();
        var legs = giant.Require<CharacterMoveAgent>();
        var goal = new Vector2(4, 0);
        legs.MoveTo(goal);
        legs.Stop();
        Seconds(1);
        Assert.Equal(Vector2.Zero, legs.Position());

        var resume = new ResumeMove();
        resume.Inject(legs);
        // The node finishes on its first update, before the giant has moved. It sets the legs
        // going towards the goal they kept and does not wait for the arrival.
        Assert.Equal(NodeStatus.Finished, Run(resume));
        Until(() => legs.IsTargetReached(goal));
    }

    private static NodeStatus Run(BehaviorNode node)
    {
        node.OnStart();
        return node.OnUpdate();
    }

    private static string Xs(IEnumerable<Vector2> points) =>
        string.Join(' ', points.Select(point => MathF.Round(point.X)));

    private sealed class Recorder : AttackToPositionStrategy
    {
        public List<Vector2> Attacked { get; } = [];

        public override void Attack(Vector2 position, int damage) => Attacked.Add(position);
    }
}
