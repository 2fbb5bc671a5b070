namespace Hexhold.Bosses;

/// <summary>Begins the walk in a variable anew.</summary>
public sealed class ResetPositionEnumerator(string enumeratorKey) : InstantNode
{
    private IEnumeratorExtended<Vector2>? _enumerator;

    protected override bool Act()
    {
        variables.GetIfNull(enumeratorKey, ref _enumerator).Reset();
        return _enumerator.HasCurrent();
    }
}
