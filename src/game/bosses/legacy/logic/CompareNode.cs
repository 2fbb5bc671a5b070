/*
 * Pairs up two pushed operands and answers on one of two ports. ReceiveValue stores each operand
 * and flags it as arrived; once both flags are up, Holds picks the isTrue or the isFalse port.
 */
using System.Globalization;

namespace Hexhold.DataFlowGraph;

/// <summary>Compares two whole numbers once both have arrived, and then waits for both again.</summary>
public sealed class CompareNode : GraphNode
{
    public int A;
    public int B;
    public CompareType compareType;

    /// <summary>What is sent on the port of that name.</summary>
    public bool isTrue;

    /// <inheritdoc cref="isTrue"/>
    public bool isFalse;

    private bool _a;
    private bool _b;

    public enum CompareType
    {
        Equal = 0,
        NotEqual = 1,
        Less = 10,
        LessOrEqual = 11,
        Greater = 20,
        GreaterOrEqual = 21,
    }

    private bool Holds =>
        compareType switch
        {
            CompareType.Equal => A == B,
            CompareType.NotEqual => A != B,
            CompareType.Less => A < B,
            CompareType.LessOrEqual => A <= B,
            CompareType.Greater => A > B,
            CompareType.GreaterOrEqual => A >= B,
            _ => false,
        };

    public override void ReceiveValue(object? value, string fieldName)
    {
        // Convert.ToInt32 rounds halves to the even neighbour, so 2.5 is compared as 2, and null
        // becomes 0. An operand that arrives twice replaces its earlier value.
        if (fieldName == nameof(A))
            (A, _a) = (Convert.ToInt32(value, CultureInfo.InvariantCulture), true);
        else if (fieldName == nameof(B))
            (B, _b) = (Convert.ToInt32(value, CultureInfo.InvariantCulture), true);
        if (!_a || !_b)
            return;

        // Cleared before sending, because a push runs the receivers at once and may lead back here
        // with the next operand.
        _a = _b = false;
        if (Holds)
            SendValue(nameof(isTrue), isTrue);
        else
            SendValue(nameof(isFalse), isFalse);
    }
}
