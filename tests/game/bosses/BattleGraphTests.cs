/*
 * Checks the nodes of the computer player's graph against a running battle with a Blue Barracks, a
 * Red one and a neutral Ruin. Nodes take data through named ports, and a Probe attached to their
 * outputs records what they send. Announce tells the map of a building, which the selector and
 * power tests need before they can ask about it; Push feeds one value to a node and returns what
 * was heard.
 */
using Hexhold.DataFlowGraph;

namespace Hexhold.Tests.Bosses;

public sealed class BattleGraphTests : Units.ArenaTest
{
    public BattleGraphTests()
    {
        Place(BuildType.Barracks, Blue, -12);
        Place(BuildType.Barracks, Red, 12, swordsmen: 3);
        Place(BuildType.Ruin, Player.Neutral, 0, 9);
        StartBattle();
    }

    private static PlayerAI Computer => Side(Red).Require<PlayerAI>();
    /// <summary>
    /// Looked up at each use, because StartBattle replaces the computer's graph; a test that wants
    /// the old map has to keep it in a variable.
    /// </summary>
    private static Map Map => Computer.GetNode<Map>()!;

    [Fact]
    public void TheMapListsEachLivingSquadOnceAndStopsListeningWithItsBattle()
    {
        var first = Squad(Blue, 0);
        first.concreteModel!.Suicide();
        Seconds(3);
        Assert.Empty(Map.GetObjs(ObjType.Unit));

        // The second life ends unseen by the map, and the third is another side's.
        Assert.Same(first, Squad(Blue, 0));
        first.DestroySquad();
        Step(3);
        // The same squad object now returns for Red. An entry left over from its life as Blue
        // would make a second unit and fail the check for a single one.
        Assert.Same(first, Squad(Red, 0));
        Assert.Equal(Red, Assert.Single(Map.GetObjs(ObjType.Unit)).data!.player);

        var oldMap = Map;
        StartBattle();
        Squad(Blue, 0);
        // The old map had one unit listed. It must have let go of it and must not hear of the new
        // squad, which the new map lists.
        Assert.Equal((0, 1), (oldMap.GetObjsCount(ObjType.Unit), Map.GetObjsCount(ObjType.Unit)));
    }

    [Fact]
    public void TwoComputersJudgeBuildingsByTheirPresentOwners()
    {
        var other = SceneObject.Create("Other").Add(new PlayerAI(PlayerAI.Watcher));
        other.SetPlayerController(Side(Blue));
        Obj[] buildings = [Announce(-12, 0), Announce(12, 0), Announce(0, 9)];
        Assert.Equal(3, Scenes.FindAll<AIBuildInfo>().Length);
        Assert.Equal([buildings[0]], Selected(Computer, PlayerSide.Enemy));
        Assert.Equal([buildings[1]], Selected(other, PlayerSide.Enemy));
        // The Ruin belongs to Player.Neutral and was announced, yet the selector does not offer
        // it.
        Assert.Empty(Selected(Computer, PlayerSide.Neutral));

        // Ownership has to be read when the selector runs, not when the building was announced:
        // both Barracks are now the computer's own.
        BuildingAt(-12).SetOwner(Side(Red));
        Assert.Equal(buildings[..2], Selected(Computer, PlayerSide.My));

        static IEnumerable<object?> Selected(Obj side, PlayerSide wanted)
        {
            var selector = new SelectorBuilds { playerSide = wanted };
            var probe = Probe.On(selector, nameof(selector.outputBuild));
            selector.Init(side);
            // Three starts are more than the wanted side has buildings, so this also shows that a
            // building is given once and not repeated.
            for (var call = 0; call < 3; call++)
                selector.ReceiveValue(true, nameof(selector.start));
            return probe.Heard.Select(heard => heard.Value);
        }
    }

    [Fact]
    public void AHugeGarrisonKeepsAPositivePowerEvenWithoutALabel()
    {
        Battle.GetInChildren<AIBuildInfo>(includeInactive: true)!.Object.DestroyNow();
        var building = Announce(12, 0);
        // Brings the 3 swordsmen placed at the start to 10,000. The power is then 30,000,000,000,
        // which a 32-bit integer cannot hold: it would wrap to -64,771,072.
        BuildingAt(12).concreteModel.IncreaseSquadUnits(WarriorType.Swordsman, 9_997);
        Computer.GetNode<PowerInBuilding>()!.ReceiveValue(building, nameof(PowerNode.build));

        Assert.Equal(300_000f * 100_000, building.data!.buildData!.PowerInBuilding);
        Assert.Null(Scenes.Find<AIBuildInfo>());
        // Nodes without a rating for the building must still send a 0, so that the graph behind
        // them goes on.
        foreach (var unrated in (PowerNode[])[new PowerDefense(), new PowerCounterattack(), new PowerOffence()])
        {
            var probe = Probe.On(unrated, nameof(unrated.power));
            unrated.ReceiveValue(building, nameof(unrated.build));
            Assert.Equal([("power", 0f)], probe.Heard);
        }
    }

    [Fact]
    public void ASetProductionTimeIsOneBuildingsOwnAndKeepsItsBuffs()
    {
        var building = BuildingAt(12);
        // The buff halves the production time while it lasts: a set time of 8 reads as 4, and as 8
        // again once the second is over.
        building.token.buffable_READONLY!.Add(
            new Buff(Buff.NextID(), BuffType.UnitsProduceTime, 1, true, Time.Now + 1)
        );

        Assert.Equal([("complete", 8f)], Set(BuildingProperty.ProduceTimer, 8));
        Assert.Equal([("complete", 1.5f)], Set(BuildingProperty.Defence, 1.5f));
        // A building's type cannot be set, so the node does not report completion.
        Assert.Empty(Set(BuildingProperty.BuildType, 1));
        Assert.Equal<object?>(
            [BuildType.Barracks, 4f, Side(Red).playerModel, 1.5f],
            Enum.GetValues<BuildingProperty>().Select(Get)
        );
        Seconds(1.1f);
        // The time set belongs to this building; the interval in ttx must stay at 1.
        Assert.Equal((8, 1), (building.concreteModel.produceTime, building.concreteModel.ttx.produceInterval));

        List<(string, object?)> Set(BuildingProperty property, float value)
        {
            var node = new SetBuildingProperty { buildProp = property };
            var probe = Probe.On(node, nameof(node.complete));
            node.ReceiveData(new(building), nameof(node.build));
            node.ReceiveData(new(value), nameof(node.value));
            return probe.Heard;
        }

        object? Get(BuildingProperty property) =>
            Assert.Single(Push(new GetBuildingProperty { buildProp = property }, building, "value")).Value;
    }

    [Fact]
    public void UnitsAreToldApartAndMeasured()
    {
        var archers = Squad(Blue, 0, type: WarriorType.Archer, warriors: 2);
        // Each letter of the strings below stands for one of these values in turn. The 7 is
        // neither squad nor building and has to come out as false, not as an exception.
        object[] values = [archers, Squad(Blue, 3), BuildingAt(12), BuildingAt(0, 9), 7];
        Assert.Equal("TFFFF", Branches(() => new CheckWarriorType { warriorType = WarriorType.Archer }));
        Assert.Equal("FFTFF", Branches(() => new CheckBuildType { buildingType = BuildType.Barracks }));

        Assert.Equal([("outputData", 20)], Push(new DamageValue(), archers.concreteModel!, "outputData"));
        // The node wants the squad's model; the squad itself is refused.
        Assert.Throws<InvalidCastException>(() => Push(new DamageValue(), archers));

        var entrance = new SquadTarget();
        var probe = Probe.On(entrance, nameof(entrance.outputData));
        entrance.SetWarrior(archers.concreteModel!);
        Assert.Same(archers.concreteModel, Assert.Single(probe.Heard).Value);

        // Makes a new node for each value, so that nothing kept from one can affect the next.
        string Branches(Func<Node> make) =>
            string.Concat(values.Select(value => Push(make(), value, "outputTrue").Count == 1 ? 'T' : 'F'));
    }

    private static Obj Announce(float x, float y)
    {
        var building = Lib.AddObject<Obj>(BuildingAt(x, y).Object);
        BattleEvents.MapAddBuild.Send(building);
        return building;
    }

    private static List<(string Port, object? Value)> Push(Node node, object value, params string[] outputs)
    {
        // The probe has to be in place before the data goes in, since the output is sent while the
        // node receives it.
        var probe = Probe.On(node, outputs);
        node.ReceiveData(new NodeData(value), "input");
        return probe.Heard;
    }
}
