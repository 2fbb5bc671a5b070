namespace Hexhold.Tests.Bosses;

/// <summary>A node that notes what arrives, each under the name of the port that it came from.</summary>
internal sealed class Probe : GraphNode
{
    public List<(string Port, object? Value)> Heard { get; } = [];

    public static Probe On(Node source, params string[] outputs)
    {
        var probe = new Probe();
        foreach (var output in outputs)
            source.Connect(output, probe, output);
        return probe;
    }

    public override void ReceiveValue(object? value, string fieldName) => Heard.Add((fieldName, value));

    public override void ReceiveData(NodeData data, string fieldName) => Heard.Add((fieldName, data.value));
}
