namespace Hexhold.Bosses;

/// <summary>Whether the walk in a variable has begun.</summary>
public sealed class HasEnumerablePosition(string enumeratorKey) : ConditionNode
{
    private IEnumeratorExtended<Vector2>? _enumerator;

    public override bool Check() => variables.GetIfNull(enumeratorKey, ref _enumerator).HasCurrent();
}
