namespace Hexhold.DataFlowGraph;

/// <summary>Looks at the map's next building whenever a value arrives, and pushes it if it belongs to one side.</summary>
public sealed class SelectorBuilds : GraphNode
{
    /// <summary>The input port; what arrives there does not matter.</summary>
    public bool start;
    public Obj? outputBuild;
    public PlayerSide playerSide;
    public int index;

    private Map? map;
    private PlayerInfo? playerInfo;

    public override void Init(Obj? obj)
    {
        base.Init(obj);
        map = obj?.GetNode<Map>() ?? graph.GetNode<Map>();
        playerInfo = obj?.GetNode<PlayerInfo>() ?? graph.GetNode<PlayerInfo>();
    }

    public override void ReceiveValue(object? value, string fieldName)
    {
        if (map is null || playerInfo is null)
            throw new GameDesignException("The graph has no map or no player-info node");
        var count = map.GetObjsCount(ObjType.Build);
        if (count == 0)
            return;
        var building = map.GetObj(ObjType.Build, index);
        index = index + 1 < count ? index + 1 : 0;
        if (building != null && playerInfo.CheckSide(building.data!.player, playerSide))
            SendValue(nameof(outputBuild), outputBuild = building);
    }
}
