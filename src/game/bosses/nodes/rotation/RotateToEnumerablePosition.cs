namespace Hexhold.Bosses;

/// <summary>Turns to the present point of the walk in a variable.</summary>
public sealed class RotateToEnumerablePosition(string enumeratorKey, string rotatorKey) : RotateNode(rotatorKey)
{
    /// <summary>Steps the walk on to its next point after the turn.</summary>
    internal bool _prepareNext;

    private IEnumeratorExtended<Vector2>? _enumerator;

    protected override Vector2? Aim() =>
        variables.GetIfNull(enumeratorKey, ref _enumerator).HasCurrent() ? _enumerator.Current : null;

    protected override NodeStatus UpdateAction()
    {
        var status = base.UpdateAction();
        if (status == NodeStatus.Finished && _prepareNext)
            _enumerator!.MoveNext();
        return status;
    }
}
