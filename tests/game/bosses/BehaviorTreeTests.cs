/*
 * Runs small behaviour trees tick by tick and compares two records: the statuses that the tree
 * returns and the calls that its leaves receive. Tick gathers the first as a string, and the
 * Scripted leaves write the second into the shared _life list, so order across leaves is checked
 * too. A tree is built from a delegate, given its dependencies through Inject where it has any,
 * started with ExecuteTree and then updated. Further cases cover queues found by numbered keys and
 * the variable dictionary.
 */
namespace Hexhold.Tests.Bosses;

/// <summary>Statuses are written as letters: R is running, S finished and F failed.</summary>
public sealed class BehaviorTreeTests : EngineTest
{
    /// <summary>
    /// An entry builds new nodes on each call, so the table can be static although nodes hold
    /// state. The branch takes its condition, its child for success and its child for failure, in
    /// that order.
    /// </summary>
    private static readonly Dictionary<string, Func<BehaviorNode[], BehaviorNode>> Kinds = new()
    {
        ["selector"] = nodes => new Selector(nodes),
        ["sequence"] = nodes => new Sequence(nodes),
        ["parallel selector"] = nodes => new ParallelSelector(nodes),
        ["parallel sequence"] = nodes => new ParallelSequence(nodes),
        ["parallel"] = nodes => new ParallelUntilAnyChildStopped(nodes),
        ["parallel, breaking on failure"] = nodes => new ParallelUntilAnyChildStopped(nodes) { _breakOnFailed = true },
        ["inverter"] = nodes => new Inverter(nodes[0]),
        ["succeed"] = nodes => new AlwaysSucceed(nodes[0]),
        ["succeed at once"] = nodes => new AlwaysSucceed(nodes[0]) { _evenIfRunning = true },
        ["converter"] = nodes => new StatusConverter(nodes[0]) { _ifRunning = NodeStatus.Failed },
        ["until fail"] = nodes => new UntilFail(nodes[0]),
        ["twice, breaking on failure"] = nodes => new Repeater(nodes[0]) { _loops = 2, _breakOnFail = true },
        ["never"] = nodes => new Repeater(nodes[0]) { _loops = 0 },
        ["branch"] = nodes => new BranchingNode(nodes[0], nodes[1], nodes[2]),
    };

    /// <summary>
    /// Shared by the leaves of a tree, in order of the calls. xUnit makes a new instance of the
    /// class for each row, so a life starts empty.
    /// </summary>
    private readonly List<string> _life = [];

    // In a life, "a" is a start of the first leaf, "a." an update, "a+" a finish and "a-" a failure.
    [Theory]
    [InlineData("selector", "F RS S", "RRS", "a a. a- b b. b. b+")]
    [InlineData("selector", "F F", "RRF", "a a. a- b b. b-")]
    [InlineData("sequence", "S S", "RRS", "a a. a+ b b. b+")]
    [InlineData("sequence", "S F S", "RF", "a a. a+ b b. b-")]
    [InlineData("parallel selector", "R S F", "S", "a b c c. c- b. a+ b+")]
    [InlineData("parallel selector", "F F", "F", "a b b. b- a. a-")]
    [InlineData("parallel sequence", "RF S", "RF", "a b b. b+ a. a. a-")]
    [InlineData("parallel", "RF F", "RS", "a b b. b- a. a. a-")]
    [InlineData("parallel, breaking on failure", "R F", "F", "a b b. a- b-")]
    [InlineData("inverter", "RF", "RS", "a a. a. a+")]
    [InlineData("succeed", "RF", "RS", "a a. a. a+")]
    [InlineData("succeed at once", "R", "S", "a a+")]
    [InlineData("converter", "R", "F", "a a. a-")]
    [InlineData("until fail", "SRF", "RRS", "a a. a a. a. a+")]
    [InlineData("twice, breaking on failure", "F", "F", "a a. a-")]
    [InlineData("twice, breaking on failure", "SF", "RRS", "a a. a+ a a. a- a+")]
    [InlineData("never", "S", "S", "a+")]
    [InlineData("branch", "RF S RF", "RRF", "a a. a. a- c c. c. c-")]
    public void ANodeDrivesItsChildrenByItsKind(string kind, string answers, string statuses, string life)
    {
        // Select passes each word with its index to Leaf, so the first word becomes leaf "a". In
        // the parallel selector's row "R S F" all three start, then updates go from the last child
        // to the first: c fails, b succeeds, and a is finished along with b without having been
        // updated.
        var tree = new BehaviorTree(() => Kinds[kind]([.. answers.Split().Select(Leaf)]));
        tree.ExecuteTree();

        // The extra tick must answer running and add nothing to the life: a tree that has ended
        // does not start its children again by itself.
        Assert.Equal(statuses + "R", Tick(tree, statuses.Length + 1));
        Assert.Equal(life, string.Join(' ', _life));
    }

    [Fact]
    public void ARandomSequenceRunsEveryChildInANewOrderEachTime()
    {
        var tree = new BehaviorTree(() => new Repeater(new RandomSequence(Leaf("S", 0), Leaf("S", 1))));
        tree.ExecuteTree();
        Tick(tree, 6);
        // Starts are the entries of one letter, as the others carry a mark. The two passes read
        // "ba" and then "ab", and the exact string relies on the random draws being the same in
        // every run.
        Assert.Equal("baab", string.Concat(_life.Where(step => step.Length == 1)));
    }

    [Fact]
    public void ARandomSelectorNeverOpensWithTheSameChildTwice()
    {
        var tree = new BehaviorTree(() => new Repeater(new RandomSelector(Leaf("S", 0), Leaf("S", 1))));
        tree.ExecuteTree();
        Tick(tree, 4);
        Assert.Equal("baba", string.Concat(_life.Where(step => step.Length == 1)));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void OneBranchCutsOffAnother(bool byKey)
    {
        var tree = new BehaviorTree(() =>
        {
            var guarded = new KeyInterrupter("charge", Leaf("R", 0));
            BehaviorNode performer = byKey
                ? new KeyInterruptionPerformer("charge", NodeStatus.Failed)
                : new InterruptPerformer(guarded, NodeStatus.Failed);
            // The parallel node updates its last child first. On the second tick the performer
            // therefore fails the guarded leaf before that leaf gets another update, and its life
            // holds a single "a.".
            return new ParallelSequence(guarded, new Sequence(Leaf("S", 1), performer));
        });
        tree.Inject(new InterruptionObserver());
        tree.ExecuteTree();

        Assert.Equal("RF", Tick(tree, 2));
        Assert.Equal(["a", "a.", "a-"], _life.Where(step => step[0] == 'a'));
    }

    [Fact]
    public void ARepeaterWalksNumberedQueuesUntilOneIsMissing()
    {
        Queue<Vector2>[] queues = [new([Vector2.One]), new([Vector2.One, Vector2.Zero])];
        var board = new BlackBoard<ITargetsQueue<Vector2>>
        {
            { "P0", new TargetsQueueWrapper<Vector2>(queues[0]) },
            { "P1", new TargetsQueueWrapper<Vector2>(queues[1]) },
        };
        var tree = new BehaviorTree(() =>
            new InjectKeyRepeaterToPositionsQueueBlackboardInjectorRepeater(
                "P",
                new PositionsReadOnlyQueueBlackboardInjector("", new DequeuePosition())
            )
            {
                _breakOnFail = true,
            }
        );
        tree.Inject<IBlackBoard<ITargetsQueue<Vector2>>>(board);
        tree.ExecuteTree();

        // Each tick moves on to the next number: the first takes a spot through P0, the second
        // through P1, and the third fails because P2 is not on the board. One spot taken from each
        // queue leaves 0 and 1.
        Assert.Equal("RRF", Tick(tree, 3));
        Assert.Equal([0, 1], queues.Select(queue => queue.Count));
    }

    [Fact]
    public void VariablesAreTypedSharedByMergingAndReadAgainOnceDestroyed()
    {
        var (own, lair) = (
            SceneObject.Create("Own").Add<VariableDictionary>(),
            SceneObject.Create("Lair").Add<VariableDictionary>()
        );
        own.SetInt("Damage", 1);
        lair.SetInt("Damage", 2);
        own.Merge(lair);
        lair.SetInt("Damage", 3);
        // After the merge both dictionaries hold the same variable, so a later write through lair
        // is read through own: 3, and neither the 1 it had nor the 2 it merged.
        Assert.Equal(3, own.GetInt("Damage"));
        Assert.Contains(
            "'Damage:Int' value type is not 'Float'",
            Assert.ThrowsAny<Exception>(() => own.GetFloat("Damage")).Message
        );

        var cached = SceneObject.Create("Old");
        own.Set("Post", lair.Object);
        // A live cached object wins over the stored one. After DestroyNow the C# reference is
        // still set, yet the object counts as null, so the dictionary is read again.
        Assert.Equal("Old", own.GetIfNull("Post", ref cached).Name);
        cached.DestroyNow();
        Assert.Equal("Lair", own.GetIfNull("Post", ref cached).Name);
    }

    [Theory]
    [InlineData(true, "S", "Start action of yes, Updating of yes, Finished of yes")]
    [InlineData(false, "F", "Start action of no, Updating of no, Failed of no")]
    public void TrialNodesAnswerAsTheyAreSetAndLogTheirLife(bool isTrue, string outcome, string log)
    {
        var tree = new BehaviorTree(() =>
            new BranchingNode(
                new TestCondition(isTrue),
                new TestNode(NodeStatus.Finished) { nodeLabel = "yes" },
                new TestNode(NodeStatus.Failed) { nodeLabel = "no" }
            )
        );
        tree.ExecuteTree();
        Assert.Equal((outcome, log), (Tick(tree, 4).Replace("R", ""), string.Join(", ", Logged)));
    }

    private static string Tick(BehaviorTree tree, int ticks) =>
        string.Concat(
            Enumerable
                .Range(0, ticks)
                .Select(_ =>
                    tree.Update() switch
                    {
                        NodeStatus.Running => 'R',
                        NodeStatus.Finished => 'S',
                        _ => 'F',
                    }
                )
        );

    private BehaviorNode Leaf(string answers, int index) => new Scripted((char)('a' + index), answers, _life);

    /// <summary>Gives its answers in turn, and then keeps to the last.</summary>
    private sealed class Scripted(char name, string answers, List<string> life) : BehaviorNode
    {
        /// <summary>
        /// Not reset when the leaf starts again, so the script goes on across repeats: with "SF"
        /// the first run succeeds and the second fails.
        /// </summary>
        private int _updates;

        protected override void StartAction() => life.Add($"{name}");

        protected override void FinishAction() => life.Add($"{name}+");

        protected override void FailAction() => life.Add($"{name}-");

        protected override NodeStatus UpdateAction()
        {
            life.Add($"{name}.");
            // Min holds the index at the last letter: with "RF" the third update would read F
            // again.
            var answer = answers[Math.Min(_updates++, answers.Length - 1)];
            return answer == 'R' ? NodeStatus.Running : FinishedIf(answer == 'S');
        }
    }
}
