using Hexhold.DataFlowGraph;
using Timer = Hexhold.DataFlowGraph.Timer;

namespace Hexhold.Tests.Items;

public sealed class ItemBuffTests : Units.ArenaTest
{
    private readonly BuildingPresenterProxy _building;

    public ItemBuffTests()
    {
        Place(BuildType.Barracks, Blue, 0);
        StartBattle();
        _building = BuildingAt(0);
        Food.Value = 100;
    }

    private static ObservableValue<int> Food => Side(Blue).playerModel.food;

    [Fact]
    public void AGraphBuffsTheBuildingTakesTheFoodOnceAndLeavesWithTheBuff()
    {
        var buff = Of(new GraphTree(BuyDefence));
        buff.ApplyToBuilding(_building);
        var isFinished = false;
        _building.GetInChildren<Obj>()!.baseTree!.onFinish = () => isFinished = true;

        Seconds(2.8f);
        Assert.Equal((0.5f, 88), (_building.concreteModel.defence.clamped, Food.Value));
        Assert.True(_building.hasUserBuff && _building.token.buffable_READONLY!.HasBuff(buff.buff));
        Assert.NotNull(_building.buffFXPivot.GetInChildren<BuildingBuffVisualizer>());
        Assert.False(isFinished);

        Seconds(0.4f);
        Assert.Equal((0, 88, true), (_building.concreteModel.defence.clamped, Food.Value, isFinished));
        Assert.Null(_building.GetInChildren<Obj>());
        Assert.Null(_building.GetInChildren<BuildingBuffVisualizer>());
    }

    [Theory]
    [InlineData(4, false)]
    [InlineData(3, true)]
    public void AGraphWithoutABuffShowsNothingAndOneThatFailsLeavesNothing(int inputs, bool fails)
    {
        Of(new GraphTree(graph => Inputs(graph, inputs))).ApplyToBuilding(_building);

        Assert.Null(_building.GetInChildren<BuildingBuffVisualizer>());
        Assert.Equal(fails, _building.GetInChildren<Obj>() is null);
        Assert.Equal(fails, Logged.Exists(line => line.Contains("no input node 3")));
    }

    private static ItemBuff Of(GraphTree action) =>
        new()
        {
            baseBuff = new() { action = action, buffVisualizer = BuffVisualizers.For(BuffType.Defence) },
            value = 0.5f,
            values = [12.9f, 3],
        };

    private static InputData[] Inputs(GraphTree graph, int count) =>
        [.. Enumerable.Range(0, count).Select(index => graph.Add(new InputData { index = index }))];

    private static void BuyDefence(GraphTree graph)
    {
        const string Argument = nameof(InputData.outputValue);
        var input = Inputs(graph, 4);
        var apply = graph.Add(new ApplyBuffToCombatUnit { buffType = BuffType.Defence });
        var owner = graph.Add(new GetBuildingProperty { buildProp = BuildingProperty.Player });
        var (food, pay) = (graph.Add(new GetPlayerProperty()), graph.Add(new SetPlayerProperty()));
        var rest = graph.Add(new MathNode { mathType = MathNode.MathType.Subtract });
        var timer = graph.Add(new Timer { iteration = 1 });

        input[0].Connect(Argument, apply, nameof(apply.unit));
        input[0].Connect(Argument, owner, nameof(owner.build));
        input[1].Connect(Argument, apply, nameof(apply.modifier));
        input[2].Connect(Argument, rest, nameof(rest.B));
        input[3].Connect(Argument, apply, nameof(apply.duration));
        input[3].Connect(Argument, timer, nameof(timer.time));
        owner.Connect(nameof(owner.value), pay, nameof(pay.player));
        owner.Connect(nameof(owner.value), food, nameof(food.player));
        food.Connect(nameof(food.value), rest, nameof(rest.A));
        rest.Connect(nameof(rest.result), pay, nameof(pay.value));
        apply.Connect(nameof(apply.buffOut), graph.Add(new OutputData()), nameof(OutputData.inputValue));
        timer.Connect(nameof(timer.finish), graph.Add(new ActionDestroy()), nameof(ActionDestroy.value));
    }
}
