/*
 * Applies one of four operations to A and B and pushes the result in a new NodeData. Start marks
 * the unconnected inputs as ready; ReceiveData stores what arrives and computes once run, A and B
 * are ready.
 */
using System.Globalization;

namespace Hexhold.DataFlowGraph;

/// <summary>Computes once every connected input has arrived, and again with each later one until it is cleared.</summary>
public sealed class MathNode : GraphNode
{
    public NodeData? run;
    public NodeData? clear;
    public float A;
    public float B;
    public float result;
    public MathType mathType;

    private bool _run;
    private bool _a;
    private bool _b;

    public enum MathType
    {
        Add = 0,
        Subtract = 1,
        Multiply = 2,
        Divide = 3,
    }

    public override void Start()
    {
        // This also overwrites what a recipe assigned to A or B, so an unconnected operand counts
        // as 0.
        A = B = result = 0;
        (_run, _a, _b) = (!CheckConnection(nameof(run)), !CheckConnection(nameof(A)), !CheckConnection(nameof(B)));
    }

    public override void ReceiveData(NodeData data, string fieldName)
    {
        switch (fieldName)
        {
            case nameof(run):
                _run = true;
                break;
            case nameof(A):
                (A, _a) = (Convert.ToSingle(data.value, CultureInfo.InvariantCulture), true);
                break;
            case nameof(B):
                (B, _b) = (Convert.ToSingle(data.value, CultureInfo.InvariantCulture), true);
                break;
            case nameof(clear):
                Start();
                break;
            default:
                return;
        }
        // The flags stay up after a result: under Add, A = 2 and B = 3 push 5, and a later A = 4
        // pushes 7 at once.
        if (!_run || !_a || !_b)
            return;

        // Float division by 0 does not throw: 1 / 0 gives infinity, 0 / 0 NaN.
        result = mathType switch
        {
            MathType.Add => A + B,
            MathType.Subtract => A - B,
            MathType.Multiply => A * B,
            MathType.Divide => A / B,
            _ => 0,
        };
        SendData(nameof(result), new NodeData(result));
    }
}
