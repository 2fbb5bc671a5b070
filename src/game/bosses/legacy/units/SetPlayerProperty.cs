namespace Hexhold.DataFlowGraph;

/// <summary>Sets one property of the player model that arrived before, and passes the value on.</summary>
public sealed class SetPlayerProperty : GraphNode
{
    public NodeData? player;
    public NodeData? value;
    public PlayerProperty playerProp;
    public NodeData? complete;

    private PlayerModel? _playerModel;

    public override void ReceiveData(NodeData data, string fieldName)
    {
        if (fieldName == nameof(player))
            (player, _playerModel) = (data, data.value as PlayerModel);
        if (fieldName != nameof(value) || _playerModel is null || playerProp != PlayerProperty.Food)
            return;
        _playerModel.food.Value = (int)(value = data).valueFloat;
        SendData(nameof(complete), complete = data);
    }
}
