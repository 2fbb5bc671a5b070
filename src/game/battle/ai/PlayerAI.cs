using Hexhold.DataFlowGraph;

namespace Hexhold.BattleAI;

/// <summary>Runs a data-flow graph for the side whose controller it sits on.</summary>
public sealed class PlayerAI(GraphTree graph) : Obj(graph)
{
    /// <summary>Marks the enemy's squads and rates the side's own buildings. It only watches: no decision reads it.</summary>
    public static readonly GraphTree Watcher = new(graph =>
    {
        graph.Add(new PlayerInfo());
        graph.Add(new Map());

        var squads = graph.Add(new GetMapObjs { objType = ObjType.Unit });
        var enemies = graph.Add(new Filter { selectSide = PlayerSide.Enemy });
        squads.Connect(nameof(squads.outputData), enemies, nameof(enemies.inputData));

        var buildings = graph.Add(new GetMapObjs { objType = ObjType.Build });
        var own = graph.Add(new SelectorBuilds { playerSide = PlayerSide.My });
        var power = graph.Add(new PowerInBuilding());
        buildings.Connect(nameof(buildings.outputData), own, nameof(own.start));
        own.Connect(nameof(own.outputBuild), power, nameof(power.build));
    });

    public void SetPlayerController(PlayerController controller) =>
        GetNode<PlayerInfo>()?.SetPlayerController(controller);
}
