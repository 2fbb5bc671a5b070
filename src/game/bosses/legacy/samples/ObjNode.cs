namespace Hexhold.DataFlowGraph;

/// <summary>A sample of pulling: places an object by its input, and offers that input to others.</summary>
public sealed class ObjNode : GraphNode
{
    private const float FirstValue = 10;
    private const float ValuePerUnit = 100;

    public float input;
    public float output;
    public float value1;
    public SceneObject? obj1;
    public SceneObject? obj2;

    public void SetData(SceneObject target) => (obj2, value1) = (target, FirstValue);

    public override void Update()
    {
        value1 = GetInputValue(nameof(input), input);
        obj2.OrNull()?.Position = new Vector3(value1 / ValuePerUnit, 0, 0);
    }

    public override object? GetValue(NodePort port)
    {
        Update();
        return value1;
    }
}
