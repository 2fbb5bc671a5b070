/*
 * Remembers each arriving ObjNodeData, and pushes the same instance on if its state equals the
 * chosen one.
 */
namespace Hexhold.DataFlowGraph;

/// <summary>Lets through the objects' states of one kind.</summary>
public sealed class CheckObjState : GraphNode
{
    public ObjNodeData? inputState;
    public ObjState state;
    public ObjNodeData? outputState;

    public override void ReceiveValue(object? value, string fieldName)
    {
        if (value is not ObjNodeData arrived)
            return;
        inputState = arrived;
        // On a mismatch, outputState keeps the last match.
        if (arrived.state == state)
            SendValue(nameof(outputState), outputState = arrived);
    }
}
