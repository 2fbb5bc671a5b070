namespace Hexhold.Bosses;

/// <summary>Anything with ports. A port exists from the moment that something is connected to it.</summary>
public abstract class Node
{
    private readonly Dictionary<string, NodePort> _ports = [];

    public GraphTree graph { get; internal set; } = null!;

    /// <summary>Runs once all the graph's wires exist.</summary>
    public virtual void Init() { }

    /// <summary>Runs right after <see cref="Init"/>.</summary>
    public virtual void Start() { }

    public virtual void Update() { }

    /// <summary>Takes a plain value that a connected node pushed.</summary>
    public virtual void ReceiveValue(object? value, string fieldName) { }

    /// <summary>Takes data that a connected node pushed.</summary>
    public virtual void ReceiveData(NodeData data, string fieldName) { }

    public virtual void NodeOff() { }

    public virtual void NodeComplete(NodeData? value) { }

    /// <summary>What the node offers to those who pull from one of its output ports.</summary>
    public virtual object? GetValue(NodePort port) => null;

    public virtual void OnCreateConnection(NodePort from, NodePort to) { }

    public virtual void OnRemoveConnection(NodePort port) { }

    public static float ConvertToSingle(NodeData valueData) => (float)valueData.value!;

    public NodePort? GetPort(string fieldName) => _ports.GetValueOrDefault(fieldName);

    /// <summary>Wires one of this node's outputs to another node's input, and returns that node.</summary>
    public T Connect<T>(string output, T target, string input)
        where T : Node
    {
        var (from, to) = (OpenPort(output), target.OpenPort(input));
        from.connections.Add(to);
        to.connections.Add(from);
        OnCreateConnection(from, to);
        target.OnCreateConnection(from, to);
        return target;
    }

    /// <summary>Cuts every wire of a port.</summary>
    public void Disconnect(string fieldName)
    {
        if (!_ports.Remove(fieldName, out var port))
            return;
        foreach (var other in port.connections)
        {
            other.connections.Remove(port);
            other.node.OnRemoveConnection(other);
        }
        OnRemoveConnection(port);
    }

    /// <summary>Pulls a value through an input port; the fallback when it is not connected or yields another type.</summary>
    public T GetInputValue<T>(string fieldName, T fallback) =>
        GetPort(fieldName) is { connections: [var source, ..] } && source.node.GetValue(source) is T value
            ? value
            : fallback;

    private NodePort OpenPort(string fieldName) => GetPort(fieldName) ?? (_ports[fieldName] = new(this, fieldName));
}
