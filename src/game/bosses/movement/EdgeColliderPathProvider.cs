/*
 * Yields the points of a patrol path one at a time, without end, and measures how far a position
 * lies from them. InitBehavior turns the path into world points, Reset starts at the point closest
 * to the unit and picks a direction, and MoveNext steps the index by _indexAdvance. The unit must
 * be injected before Reset. Current and MoveNext throw until Reset has run, and again after
 * Dispose.
 */
namespace Hexhold.Bosses;

/// <summary>Walks a patrol path for ever, round and round or there and back. A walk begins with <see cref="Reset"/>.</summary>
public sealed class EdgeColliderPathProvider
    : Component,
        IPathProvider,
        IEnumeratorExtended<Vector2>,
        IDependencyReceiver<ICombatUnitPresenter>,
        IInitiableBehavior
{
    internal EdgePath _path = null!;
    internal bool _connectEndPoints;
    internal bool _useEdgeRadius;

    /// <summary>The probability that a walk begins backwards.</summary>
    internal float _randomizeInitialDirection;
    internal float _changeDirectionProbability;

    private ICombatUnitPresenter? _combatUnit;
    private Vector2[] _points = [];
    private int _currentPointIndex = -1;
    private int _indexAdvance = 1;
    private Vector2 _currentPosition;

    public Vector2 Current => HasCurrent() ? _currentPosition : throw NoCurrentPoint();

    object IEnumerator.Current => Current;

    private Vector2 UnitPosition =>
        _combatUnit?.logicalPosition.XY
        ?? throw new InvalidOperationException($"Inject ICombatUnitPresenter prior to use {GetType().Name}");

    public void Inject(ICombatUnitPresenter unit) => _combatUnit = unit;

    public void InitBehavior()
    {
        // The world points are worked out on the first init and kept, so the path stays where the
        // object then stood.
        if (_points.Length == 0)
            _points = [.. _path.Points.Select(point => Object.TransformPoint((point + _path.Offset).ToVector3()).XY)];
        _currentPointIndex = -1;
    }

    public Vector2 GetVectorToClosestPathPointFromUnit() => GetVectorToClosestPathPointFromPosition(UnitPosition);

    /// <summary>
    /// Measured to the way points, not to the line between them: with points (0,0) and (10,0),
    /// position (5,0) gives (-5,0).
    /// </summary>
    public Vector2 GetVectorToClosestPathPointFromPosition(Vector2 position) => _points[Closest(position)] - position;

    public bool HasCurrent() => _currentPointIndex >= 0 && _currentPointIndex < _points.Length;

    public void Reset()
    {
        GoTo(Closest(UnitPosition));
        _indexAdvance = Happens(_randomizeInitialDirection) ? -1 : 1;
    }

    public bool MoveNext()
    {
        if (!HasCurrent())
            throw NoCurrentPoint();
        var next = _currentPointIndex + _indexAdvance;
        // An open path turns at its ends: of 4 points, index 3 going up would give 4, so the
        // direction flips and the next is 2. A closed path leaves the 4 to WrapTo.
        if (!_connectEndPoints && (next < 0 || next >= _points.Length))
        {
            _indexAdvance = -_indexAdvance;
            next = _currentPointIndex + _indexAdvance;
        }
        GoTo(AAMathf.WrapTo(_points.Length, next));
        // Rolled after the step, so a turn shows only in the next call.
        if (Happens(_changeDirectionProbability))
            _indexAdvance = -_indexAdvance;
        return true;
    }

    public void Dispose() => _currentPointIndex = -1;

    /// <summary>
    /// Zero is ruled out first, since a roll of exactly 0 would pass the second test.
    /// </summary>
    private static bool Happens(float probability) => probability > 0 && Rng.Value <= probability;

    private static InvalidOperationException NoCurrentPoint() => new("The walk has not begun: call Reset first.");

    private void GoTo(int index)
    {
        _currentPointIndex = index;
        // The scatter is drawn once for each step and stored, so Current stays the same until the
        // next move.
        _currentPosition = _points[index] + (_useEdgeRadius ? Rng.InsideUnitCircle * _path.EdgeRadius : Vector2.Zero);
    }

    private int Closest(Vector2 position)
    {
        var closest = 0;
        for (var i = 1; i < _points.Length; i++)
            if (Vector2.DistanceSquared(position, _points[i]) < Vector2.DistanceSquared(position, _points[closest]))
                closest = i;
        return closest;
    }
}
