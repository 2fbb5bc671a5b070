/*
 * Turns a pushed object into a number through Rate, which a subclass may override.
 */
namespace Hexhold.DataFlowGraph;

/// <summary>Rates each building that arrives, and pushes the figure.</summary>
public abstract class PowerNode : GraphNode
{
    public Obj? build;
    public float power;

    public override void ReceiveValue(object? value, string fieldName)
    {
        build = value as Obj;
        // A squad has no buildData, so it still pushes a figure: 0.
        power = build?.data?.buildData is { } building ? Rate(building) : 0;
        SendValue(nameof(power), power);
    }

    protected virtual float Rate(ObjBuildData building) => 0;
}
