namespace Hexhold.DataFlowGraph;

/// <summary>Pushes the damage of the arriving squad model as a plain number.</summary>
public sealed class DamageValue : GraphNode
{
    public NodeData? squad;
    public int outputData;

    public override void ReceiveData(NodeData data, string fieldName)
    {
        squad = data;
        SendValue(nameof(outputData), outputData = ((SquadModel)data.value!).damage);
    }
}
