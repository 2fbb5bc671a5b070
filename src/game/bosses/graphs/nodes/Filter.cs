/*
 * Takes a pushed ListObjsData, overwrites its marks through PlayerInfo.CheckSide and pushes the
 * same instance onward, so whoever else holds the list sees the new marks.
 */
namespace Hexhold.DataFlowGraph;

/// <summary>Marks the objects of one side in a list, and passes the list on.</summary>
public sealed class Filter : GraphNode
{
    public ListObjsData? inputData;
    public ListObjsData? outputData;
    public PlayerSide selectSide;

    private PlayerInfo? playerInfo;

    public override void Init(Obj? obj)
    {
        base.Init(obj);
        // In a nested graph, the player node of the object's main graph wins over a local one.
        playerInfo = obj?.GetNode<PlayerInfo>() ?? graph.GetNode<PlayerInfo>();
    }

    public override void ReceiveValue(object? value, string fieldName)
    {
        if (playerInfo is null || value is not ListObjsData list)
            return;
        inputData = outputData = list;
        // For Neutral and Friend the marks stay as they arrived.
        if (selectSide is PlayerSide.My or PlayerSide.Enemy)
            for (var i = 0; i < list.selected.Length; i++)
                list.selected[i] = playerInfo.CheckSide(list.objs[i].data!.player, selectSide);
        SendValue(nameof(outputData), list);
    }
}
