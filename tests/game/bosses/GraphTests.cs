/*
 * Builds small data flow graphs in code and checks what their nodes send and give back. Values
 * travel in two ways: a push goes from an input along the connections to a receiver, often a Probe
 * that lists what it hears, and a pull asks the last node, which asks back up the chain. Ports are
 * addressed by name, and Connect returns the node it leads to, so a chain reads in the direction
 * of the data.
 */
using Hexhold.DataFlowGraph;
using static Hexhold.DataFlowGraph.CompareNode;
using static Hexhold.DataFlowGraph.MathNode;
using Random = Hexhold.DataFlowGraph.Tools.Random;
using Timer = Hexhold.DataFlowGraph.Timer;

namespace Hexhold.Tests.Bosses;

public sealed class GraphTests : EngineTest
{
    private const string Argument = nameof(InputData.outputValue);

    [Fact]
    public void APushRunsDepthFirstInTheOrderOfConnectingAndSharesItsData()
    {
        var probe = new Probe();
        var graph = new GraphTree(graph =>
        {
            var input = graph.Add(new InputData());
            input.Connect(Argument, probe, "before");
            input.Connect(Argument, new Tour(), "input").Connect("output", probe, "through");
            input.Connect(Argument, probe, "after");
        });

        Assert.Null(graph.Run(5));
        // Tour lowers the value from 5 to 4 in the data that the branches share, so the port
        // connected after it hears 4.
        Assert.Equal([("before", 5), ("through", 4), ("after", 4)], probe.Heard);

        probe.Disconnect("before");
        graph.Run(1);
        // Tour brings 1 down to 0 and passes nothing on, yet "after" still hears the 0.
        Assert.Equal([("after", 0)], probe.Heard[3..]);
        Assert.Throws<InvalidCastException>(() => graph.Run(1.5f));
    }

    [Fact]
    public void ATournamentRunsOnItsOwnGraphWhileCopiesStartAfresh()
    {
        var graph = new GraphTree(graph =>
            graph
                .Add(new InputData())
                .Connect(Argument, graph.Add(new Tour()), "input")
                .Connect("output", graph.Add(new OutputData()), "inputValue")
        );
        SceneObject.Create("Tournament").Add(new TournamentManager(graph)).OnStartTour();

        // The manager ran this very graph, so its result is still there for a run without
        // arguments, while the clone holds no value and gives null.
        Assert.Equal((1, "1"), (graph.Run()!.valueInt, graph.GetOutputNode()!.valueString));
        Assert.Null(graph.Clone().Run());
    }

    [Theory]
    [InlineData(CompareType.Equal, "FTF")]
    [InlineData(CompareType.NotEqual, "TFT")]
    [InlineData(CompareType.Less, "TFF")]
    [InlineData(CompareType.LessOrEqual, "TTF")]
    [InlineData(CompareType.Greater, "FFT")]
    [InlineData(CompareType.GreaterOrEqual, "FTT")]
    public void AComparisonRoundsAndNeedsBothOperandsEachTime(CompareType type, string outcomes)
    {
        var node = new CompareNode { compareType = type };
        var probe = Probe.On(node, nameof(node.isTrue), nameof(node.isFalse));
        // The values round to 1, 2 and 3, as 2.5 goes to the even 2, and are compared with 2:
        // less, equal, greater.
        foreach (var a in (float[])[1.4f, 2.5f, 2.6f])
        {
            // A is sent twice to show that it waits for B and that the later value replaces 99.
            // Exactly three outcomes also mean that B is forgotten after each comparison.
            node.ReceiveValue(99, nameof(node.A));
            node.ReceiveValue(a, nameof(node.A));
            node.ReceiveValue(2, nameof(node.B));
        }
        Assert.Equal(
            outcomes,
            string.Concat(probe.Heard.Select(heard => heard.Port == nameof(node.isTrue) ? 'T' : 'F'))
        );
    }

    [Theory]
    [InlineData(MathType.Add, 8, 3)]
    [InlineData(MathType.Subtract, 4, -1)]
    [InlineData(MathType.Multiply, 12, 2)]
    [InlineData(MathType.Divide, 3, 0.5f)]
    public void MathsWaitsForItsConnectedInputsAndThenFollowsEach(MathType type, float first, float second)
    {
        var graph = new GraphTree(graph =>
        {
            var node = graph.Add(new MathNode { mathType = type });
            foreach (var (index, port) in ((string[])["A", "B", "clear"]).Index())
                graph.Add(new InputData { index = index }).Connect(Argument, node, port);
        }).Clone();
        var probe = Probe.On(graph.GetNode<MathNode>()!, nameof(MathNode.result));

        // The text "2" is converted to a number. With Divide, 6 / 2 gives 3, and then 1 / 2 gives
        // 0.5 because B is kept. Clearing makes the last 7 wait for a new B, so no third result
        // comes.
        graph.Run(6, "2");
        graph.Run(1f);
        graph.GetInputNode(2)!.SetValue(null);
        graph.Run(7);
        Assert.Equal([first, second], probe.Heard.Select(heard => (float)heard.Value!));
    }

    [Theory]
    [InlineData(3, "complete complete complete finish")]
    [InlineData(0, "complete complete complete complete complete")]
    public void AFreeRunningTimerFiresItsCountOrForEver(int count, string fired)
    {
        SceneObject.Create("Graphs").Add<GraphNodeManager>();
        var copy = GraphNodeManager.NodeTreeInit(new(graph => graph.Add(new Timer { time = 2, iteration = count })));
        var probe = Probe.On(copy.GetNode<Timer>()!, nameof(Timer.complete), nameof(Timer.finish));

        Seconds(1.9f);
        Assert.Empty(probe.Heard);
        Seconds(9);
        // The clock stands at 10.9 seconds, past the marks at 2, 4, 6, 8 and 10: five completions
        // without a limit, or three and then a finish with a count of 3.
        Assert.Equal(fired, string.Join(' ', probe.Heard.Select(heard => heard.Port)));
    }

    [Fact]
    public void ValuesArePulledThroughAChainWithFallbacksForOpenPorts()
    {
        var graph = new GraphTree(graph =>
            graph
                .Add(new Random())
                .Connect("output", graph.Add(new ObjNode()), "input")
                .Connect("output", graph.Add(new SimpleNode { a = 500 }), "a")
                .Connect("b", graph.Add(new DisplayValue()), "input")
        );
        var (marker, display) = (SceneObject.Create("Marker"), graph.GetNode<DisplayValue>()!);
        graph.GetNode<ObjNode>()!.SetData(marker);
        List<float> shown = [];
        for (var frame = 0; frame < 150; frame++)
        {
            Step();
            graph.Update();
            shown.Add((float)display.GetValue()!);
        }

        // Random keeps its value over many frames, so 150 pulls show just three different numbers.
        Assert.Equal(3, shown.Distinct().Count());
        Assert.Equal(shown[^1] / 100, marker.Position.X);
        graph.GetNode<SimpleNode>()!.Disconnect("a");
        // With its port open, SimpleNode falls back on its own field a.
        Assert.Equal(500f, display.GetValue());
        Assert.Throws<InvalidCastException>(() => graph.Init(null));
    }

    [Fact]
    public void EachObjectStepsItsOwnCopyWithTheGraphsInsideIt()
    {
        var inner = new GraphTree(graph => graph.Add(new MoveUp()));
        var asset = new GraphTree(graph =>
        {
            graph.Add(new MoveRight());
            graph.Add(new NavContainer { navTree = inner });
            graph.Add(new NavContainer());
        });
        var first = SceneObject.Create("First").Add(new Obj(asset));
        Seconds(1);
        var second = SceneObject.Create("Second").Add(new Obj(asset));
        Seconds(1);

        // The first object has moved for two seconds and the second for one, at 0.1 a second on
        // each axis. The z part comes from the graph inside the container, and the empty container
        // adds nothing.
        Assert.True(Vector3.Distance(new(0.2f, 0, 0.2f), first.Position) < 1e-3f);
        Assert.True(Vector3.Distance(new(0.1f, 0, 0.1f), second.Position) < 1e-3f);
    }

    [Fact]
    public void AStateCheckLetsOnlyItsOwnStateThrough()
    {
        var (node, idle) = (new CheckObjState(), new ObjNodeData());
        var probe = Probe.On(node, nameof(node.outputState));
        // A plain number and another state are dropped. The last value passes because neither it
        // nor the node was given a state, and their defaults agree.
        foreach (var value in (object[])[3f, new ObjNodeData { state = (ObjState)1 }, idle])
            node.ReceiveValue(value, nameof(node.inputState));
        Assert.Same(idle, Assert.Single(probe.Heard).Value);
    }
}
