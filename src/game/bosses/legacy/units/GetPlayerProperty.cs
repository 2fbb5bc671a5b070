/*
 * Answers an arriving player model with its food at that moment, in new node data; other data is
 * stored but sends nothing on.
 */
namespace Hexhold.DataFlowGraph;

/// <summary>Pushes one property of the arriving player model.</summary>
public sealed class GetPlayerProperty : GraphNode
{
    public NodeData? player;
    public PlayerProperty playerProp;
    public NodeData? value;

    public override void ReceiveData(NodeData data, string fieldName)
    {
        player = data;
        if (data.value is PlayerModel model && playerProp == PlayerProperty.Food)
            SendData(nameof(value), value = new NodeData(model.food.Value));
    }
}
