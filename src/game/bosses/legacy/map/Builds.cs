namespace Hexhold.DataFlowGraph;

/// <summary>Keeps the player whose buildings are meant. It has no rule for listing them.</summary>
public sealed class Builds : GraphNode
{
    public PlayerData? playerData;
    public List<Obj> outputData = [];

    public override void ReceiveValue(object? value, string fieldName) => playerData = value as PlayerData;
}
