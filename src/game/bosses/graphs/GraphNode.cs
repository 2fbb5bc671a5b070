namespace Hexhold.Bosses;

/// <summary>A node that pushes: each receiver finishes its own pushes before the next one is served.</summary>
public abstract class GraphNode : Node
{
    /// <summary>Whose graph this is; null in a free-running graph.</summary>
    public Obj? obj;

    public virtual void Init(Obj? obj) => this.obj = obj;

    /// <summary>Ends the graph's life together with its object's.</summary>
    public virtual void DestroyGraphTree()
    {
        obj?.baseTree?.onFinish?.Invoke();
        obj?.Object.Destroy();
    }

    public bool CheckConnection(string portName) => GetPort(portName) is { connections.Count: > 0 };

    public void SendData(string portName, NodeData data)
    {
        if (GetPort(portName) is { } port)
            foreach (var input in port.connections)
                input.node.ReceiveData(data, input.fieldName);
    }

    public void SendValue(string portName, object? value)
    {
        if (GetPort(portName) is { } port)
            foreach (var input in port.connections)
                input.node.ReceiveValue(value, input.fieldName);
    }
}
