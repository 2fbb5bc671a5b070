namespace Hexhold.Bosses;

/// <summary>Walks to the present point of the walk in a variable.</summary>
public sealed class MoveToEnumerablePosition(string enumeratorKey, string moveAgentKey) : MoveNode(moveAgentKey)
{
    /// <summary>Steps the walk on to its next point on arrival.</summary>
    internal bool _callMoveNext;

    private IEnumeratorExtended<Vector2>? _enumerator;
    private Vector2 _position;

    protected override bool Aim()
    {
        if (!variables.GetIfNull(enumeratorKey, ref _enumerator).HasCurrent())
            return false;
        _position = _enumerator.Current;
        return true;
    }

    protected override NodeStatus Walk()
    {
        var status = WalkTo(_position);
        if (status == NodeStatus.Finished && _callMoveNext)
            _enumerator!.MoveNext();
        return status;
    }
}
