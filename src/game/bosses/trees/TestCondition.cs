namespace Hexhold.Bosses;

/// <summary>A condition with a fixed answer, for trying out trees.</summary>
public sealed class TestCondition(bool isTrue) : ConditionNode
{
    internal bool _isTrue = isTrue;

    public override bool Check() => _isTrue;
}
