/*
 * Checks how a boss picks its targets, from filters and comparers up to selectors and behavior
 * nodes. The constructor starts one battle with a Red boss and three Blue buildings; a test then
 * adds squads, hands them to the piece under test through Given or a real search, and compares the
 * outcome with a short string. Xs writes units as rounded x values and Outcomes writes nodes as
 * plus or minus. The expectations take the boss to stand at the origin, so the size of x is also a
 * unit's distance from it.
 */
using Hexhold.Tests.Units;

namespace Hexhold.Tests.Bosses;

/// <summary>Units are told apart by where they stand on the x axis.</summary>
public sealed class TargetChoiceTests : ArenaTest
{
    private readonly BossPresenter _boss;

    public TargetChoiceTests()
    {
        Field.lairs.Add(new() { creature = FieldCreature.Knight, owner = Red });
        // Garrison and distance are set against each other: the building at 16 is both fuller and
        // nearer than the one at -20, while -14 is the nearest but the emptiest. The building and
        // comparer tests rest on these numbers.
        Place(BuildType.Barracks, Blue, -20, swordsmen: 5);
        Place(BuildType.Barracks, Blue, -14, swordsmen: 2);
        Place(BuildType.Barracks, Blue, 16, swordsmen: 9);
        StartBattle();
        _boss = Scenes.Find<BossPresenter>()!;
        // With its update left on, the boss's own tree would go on acting while a test steps the
        // battle. Here nodes run only where a test calls them.
        _boss.Require<BehaviorTreeBridge>().update.enabled = false;
    }

    private CharacterRotator Rotator => _boss.Require<CharacterRotator>();

    /// <summary>
    /// The sector reaches 45 degrees to either side of the facing and is measured across the seam
    /// at 180: 170 and -170 are 20 apart and pass, 170 and 120 are 50 apart and fail. A total width
    /// of 45 would refuse -50 seen from -90, which is 40 off.
    /// </summary>
    [Theory]
    [InlineData(170, -170, true)]
    [InlineData(170, 120, false)]
    [InlineData(-90, -50, true)]
    [InlineData(-90, 90, false)]
    public void ASectorLiesWhereTheBossHasTurned(float facing, float bearing, bool isAccepted)
    {
        var turn = new RotateToAngle(facing);
        turn.Inject(Rotator);
        // One update does not complete the turn, so the node is updated until it finishes before
        // the filter reads the rotator.
        Assert.Equal(NodeStatus.Running, Run(turn));
        Until(() => turn.OnUpdate() == NodeStatus.Finished);
        var place = Maths.Direction(bearing) * 5;

        var filter = new SectorTargetFilter { _rotator = Rotator, angleDegrees = 45 };

        Assert.Equal(isAccepted, filter.CanUseTarget(_boss, Squad(Blue, place.X, place.Y)));
    }

    [Fact]
    public void ASelectorIsNarrowedByEveryFilterOfAChain()
    {
        // Filters nest through _preFilter, and a unit must pass the whole chain. The enemy filter
        // drops the Red squad at 5, and the collider drops 1 and 8, which lie outside 3 to 7.
        var inDen = new ColliderTargetFilter
        {
            _useVariables = true,
            _variables = Den(),
            _colliderKey = "Den",
            _preFilter = _boss.Object.AddEnemyFilter(Masks.AllUnits),
        };
        var selector = new FilteredMultiTargetSelector
        {
            _attacker = _boss,
            _multiTargetSelector = new Given(
                Squad(Blue, 1),
                Squad(Blue, 4),
                Squad(Red, 5),
                Squad(Blue, 6),
                Squad(Blue, 8)
            ),
            _targetFilter = new SummonerTargetFilter { _preFilter = inDen },
        };

        Assert.True(selector.HasTargets());
        Assert.Equal("4 6", Xs(selector.GetTargets()));
    }

    [Fact]
    public void ABuildingIsPreferredOnlyWhenBothFullerAndNearerAndEachComesOnce()
    {
        // The squad is passed over. From -20 (5 swordsmen) the choice does not move to -14, nearer
        // but with only 2, yet it does move to 16, nearer and with 9. Each MoveNext chooses among
        // the buildings not yet given, and null follows the last.
        var selector = new EnemyBuildingSelector
        {
            bossPresenter = _boss,
            multiTargetSelector = new Given(Squad(Blue, 1), BuildingAt(-20), BuildingAt(-14), BuildingAt(16)),
        };

        Assert.Equal(
            "16 -20 -14 none",
            Xs([selector.GetTarget(), selector.MoveNext(), selector.MoveNext(), selector.MoveNext()])
        );
    }

    /// <summary>
    /// The later squad replaces the one at 5, which has 2 warriors, if it has fewer (1 at x 3) or
    /// stands farther away (x 7). With 5 warriors at x 3 it is neither. MoveNext may return the
    /// same squad again, unlike the building selector.
    /// </summary>
    [Theory]
    [InlineData(3, 1, "3 3")]
    [InlineData(3, 5, "5 5")]
    [InlineData(7, 5, "7 7")]
    public void ASmallerOrFartherSquadIsPreferredAgainAndAgain(float x, int warriors, string chosen)
    {
        var selector = new EnemySquadInAreaSelector
        {
            multiTargetSelector = new Given(
                BuildingAt(16),
                Squad(Blue, 5, warriors: 2),
                Squad(Blue, x, warriors: warriors)
            ),
        };
        selector.Inject(_boss);

        Assert.Equal(chosen, Xs([selector.GetTarget(), selector.MoveNext()]));
    }

    [Fact]
    public void ComparersPutTheSmallerAndTheNearerFirstAndAChainNeedsBoth()
    {
        ICombatUnitPresenter[] squads =
        [
            Squad(Blue, 6, warriors: 1),
            Squad(Blue, -4, warriors: 9),
            Squad(Blue, 2, warriors: 5),
        ];
        var byDistance = new CombatUnitDistanceComparer { distanceTarget = _boss };
        // The chained comparer answers below zero only if both agree: 2 against -4 has 5 warriors
        // to 9 and is nearer, but 6 against -4 has 1 to 9 and is farther.
        var byBoth = new SquadWarriorsComparer { _anotherComparer = byDistance };

        Assert.Equal("-14 -20 16", Sorted(Battle.battleState.Buildings, new BuildingWarriorsComparer()));
        Assert.Equal(("6 2 -4", "2 -4 6"), (Sorted(squads, new SquadWarriorsComparer()), Sorted(squads, byDistance)));
        Assert.Equal(
            (true, false),
            (byBoth.Compare(squads[2], squads[1]) < 0, byBoth.Compare(squads[0], squads[1]) < 0)
        );
        Assert.Throws<ArgumentException>(() => byBoth.Compare(squads[0], BuildingAt(16)));

        static string Sorted(IEnumerable<ICombatUnitPresenter> units, CombatUnitComparer comparer) =>
            Xs(units.Order(Comparer<ICombatUnitPresenter>.Create(comparer.Compare)));
    }

    [Fact]
    public void AFilteredSearchFindsItsOwnersEnemiesAroundItself()
    {
        // The circle covers 7 to 13, around the lookout and not the boss, so the squad at 1 is
        // missed. The one at 11 is inside but on the boss's own side.
        var lookout = SceneObject.Create("Lookout").At(10, 0);
        var search = lookout.Add(
            new FilteredCombatUnitIdentifier
            {
                _fieldOfView = lookout.Add(new EllipseArea { Radius = 3 }),
                _attacker = _boss,
                _targetFilter = lookout.AddEnemyFilter(CombatUnitMask.Squad),
            }
        );
        _ = (Squad(Blue, 1), Squad(Blue, 9), Squad(Red, 11));
        Step();

        Assert.Equal("9", Xs(search.targets));
    }

    [Fact]
    public void EnemySquadsAreQueuedNearestFirstAndTurnIntoSpotsUntilNoneIsLeft()
    {
        var (units, spots, variables) = (new Queue<ICombatUnitPresenter>(), new Queue<Vector2>(), Den());
        // The wrapper and the nodes share this one queue: what enqueue adds is what the variable
        // nodes read and transfer takes out.
        variables.Set("Queue", new NearestCombatUnitQueue(units));
        var (enqueue, transfer) = (new EnqueueTarget(), new TransferFromTargetsToPositionsQueue());
        enqueue.Inject(units);
        enqueue.Inject(_boss);
        var senses = SceneObject.Create("Senses").AddSearchArea(radius: 30);
        senses.instance.SetTargetFilter(
            senses.Object.AddEnemyFilter(Masks.AllUnits, TargetFilterOptions.Any),
            _boss.token
        );
        enqueue.Inject(senses);
        transfer.Inject(units);
        transfer.Inject(spots);
        var hasTargets = new HasTargetsInQueue_var("Queue") { variables = variables };
        var isInDen = new IsTargetInsideCollider("Queue", "Den") { variables = variables };
        _ = (Squad(Blue, 6), Squad(Red, 1), Squad(Blue, -2));
        Step();

        // Each run queues one enemy, so the third finds none left.
        Assert.Equal("++-", Outcomes(enqueue, enqueue, enqueue));
        // The head of the queue is -2, outside the den, although 6 was placed first. Transfer
        // removes it, which is why the same three nodes then see 6 inside the den, and after that
        // an empty queue.
        Assert.Equal("+-+", Outcomes(hasTargets, isInDen, transfer));
        Assert.Equal("+++", Outcomes(hasTargets, isInDen, transfer));
        Assert.Equal("---", Outcomes(hasTargets, isInDen, transfer));
        Assert.Equal([new(-2, 0), new(6, 0)], spots);
    }

    /// <summary>
    /// The distance is taken to the nearest corner of the path, here (0, 4), and must exceed the
    /// leash: 4 is over 3.9 but not over 4. The line between the corners passes at about 3.66,
    /// which would fail the first case.
    /// </summary>
    [Theory]
    [InlineData(3.9f, "+")]
    [InlineData(4, "-")]
    public void StrayingIsMeasuredToTheNearestPointOfThePath(float leash, string outcome)
    {
        var path = SceneObject.Create("Path").Add(new EdgeColliderPathProvider { _path = new([new(9, 0), new(0, 4)]) });
        path.Inject(_boss);
        path.InitBehavior();
        // Only the dictionary is needed here; the den plays no part.
        var variables = Den();
        variables.Set("Path", path);
        variables.SetFloat("Leash", leash);

        Assert.Equal(
            outcome,
            Outcomes(new IsDistanceGreater_FromUnitToPath("Path", "Leash") { variables = variables })
        );
    }

    [Fact]
    public void ASpawnedAttackAppearsOnItsTargetAndDoesNoHarmOfItsOwn()
    {
        var (target, triggers) = (Squad(Blue, 6, 3), 0);
        var attack = new DamageBySpawnedObject
        {
            _template = new Template<AASpawnedObject>(() => new SceneObject("Curse").Add<AASpawnedObject>()),
            _onAttackTriggered = () => triggers++,
        };

        attack.Attack(target, 20);

        // The attack of 20 leaves the armor at 30; only the spawned object and the single callback
        // show that it took place.
        Assert.Equal((target.Position.XY, 30, 1), (Scenes.Find("Curse")!.Position.XY, Armor(target), triggers));
    }

    /// <summary>Variables with a collider "Den" that reaches from 3 to 7.</summary>
    private static VariableDictionary Den()
    {
        var den = SceneObject.Create("Den").At(5, 0);
        var variables = den.Add<VariableDictionary>();
        variables.Set("Den", den.Add(new CircleCollider2D { Radius = 2 }));
        return variables;
    }

    private static NodeStatus Run(BehaviorNode node)
    {
        node.OnStart();
        return node.OnUpdate();
    }

    /// <summary>
    /// Nodes run from left to right and may change what the next one sees. Running counts as a
    /// minus, just as a failure does.
    /// </summary>
    private static string Outcomes(params BehaviorNode[] nodes) =>
        string.Concat(nodes.Select(node => Run(node) == NodeStatus.Finished ? '+' : '-'));

    private static string Xs(IEnumerable<ICombatUnitPresenter?> units) =>
        string.Join(' ', units.Select(unit => unit is null ? "none" : $"{MathF.Round(unit.logicalPosition.X)}"));

    /// <summary>
    /// Hands out a fixed list in the order given, so a test decides which candidate a selector
    /// meets first.
    /// </summary>
    private sealed class Given(params ICombatUnitPresenter[] units) : MultiTargetSelector
    {
        public override IReadOnlyList<ICombatUnitPresenter> GetTargets() => units;
    }
}
