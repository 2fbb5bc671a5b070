/*
 * Tries random points around the object's present position and takes the first that the collider
 * contains, giving up after a set number of attempts. Reset takes the first step itself, so
 * Current can be read straight after it; before any step Current throws. MoveNext never ends the
 * walk, so the consumer must decide when to stop.
 */
namespace Hexhold.Animation;

/// <summary>An endless walk of random points near its object and inside a collider, for a wandering creature.</summary>
public sealed class ColliderPointRandomizer : Component, IEnumeratorExtended<Vector2>
{
    internal VariableDictionary _variables = null!;
    internal string _colliderKey = "";
    internal float _minRandomDistance = 0.05f;
    internal float _maxRandomDistance = 1;
    internal int _maxAttemptsNumber = 10;
    internal Collider2D? _collider;

    private Vector2 _lastPosition;
    private Vector2? _currentPosition;

    public Vector2 Current => _currentPosition ?? throw new InvalidOperationException("The walk has not begun.");

    object IEnumerator.Current => Current;

    public bool HasCurrent() => _currentPosition != null;

    public void Reset()
    {
        _lastPosition = Position.XY;
        MoveNext();
    }

    public bool MoveNext()
    {
        // With nowhere to go, the creature turns back to where it last stood.
        _currentPosition = FindPoint() ?? _lastPosition;
        // Stored only after the search, so the fallback is where the object stood at the previous
        // step.
        _lastPosition = Position.XY;
        return true;
    }

    public void Dispose() { }

    private Vector2? FindPoint()
    {
        var area = _collider.OrNull() ?? _variables.GetIfNull(_colliderKey, ref _collider);
        for (var attempt = 0; attempt < _maxAttemptsNumber; attempt++)
        {
            var distance = Rng.Range(_minRandomDistance, _maxRandomDistance);
            var x = Rng.Range(-distance, distance);
            // Puts the point on a circle: distance 1 and x 0.6 give y 0.8 or -0.8.
            var y = MathF.Sqrt(distance * distance - x * x) * (Rng.Value > 0.5f ? -1 : 1);
            var candidate = Position.XY + new Vector2(x, y);
            if (area.OverlapPoint(candidate))
                return candidate;
        }
        return null;
    }
}
