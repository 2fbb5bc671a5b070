namespace Hexhold.DataFlowGraph;

/// <summary>Pushes the map's objects of one kind, all unmarked, at regular intervals.</summary>
public sealed class GetMapObjs : GraphNode
{
    private const float ShortestPeriod = 0.1f;

    public readonly ListObjsData outputData = new();
    public ObjType objType;

    /// <summary>Set to the period in a recipe; from then on, the seconds left of it.</summary>
    public float timer = 2;

    private float _time;
    private Map? _nodeMap;

    public override void Init(Obj? obj)
    {
        base.Init(obj);
        _nodeMap = obj?.GetNode<Map>() ?? graph.GetNode<Map>();
        _time = timer = timer > 0 ? timer : ShortestPeriod;
    }

    public override void Update()
    {
        if (timer > 0)
        {
            timer -= Time.Delta;
            return;
        }
        timer = _time;
        outputData.objs = (_nodeMap ?? throw new GameDesignException("The graph has no map node")).GetObjs(objType);
        outputData.selected = outputData.objs.Count > 0 ? new bool[outputData.objs.Count] : [];
        SendValue(nameof(outputData), outputData);
    }
}
