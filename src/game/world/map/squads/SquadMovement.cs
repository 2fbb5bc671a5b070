/*
 * SetMoveTarget copies a path and starts its first segment; LateUpdate then interpolates the
 * object from _point1 to _point2 and takes up the next corner until Arrive ends the march. The
 * squad's isMoved flag gates the per-frame work: SetMoveTarget raises it and Stop lowers it. Every
 * moving frame also derives _squad.position, the map cell, from the world position, and
 * FixedUpdate reads that cell to decide whether a squad not owned by the human is shown.
 */
namespace Hexhold.WorldMap;

/// <summary>Walks a squad along the corners of a path at an even pace.</summary>
public sealed class SquadMovement : Component
{
    private const float UnitsPerSpeedPoint = 5;
    private const float ArrivalDistance = 0.1f;
    private const float TurnRate = 10;

    private readonly List<Vector3> _pathCorners = [];
    private Squad _squad = null!;
    private int _pathIndex;
    private Vector3 _point1;
    private Vector3 _point2;

    // The share of the segment covered per second, and so far.
    private float _step;
    private float _dist;
    private float _speedMove;
    private float _heroSpeedCorrect;
    private Quaternion _toRotation = Quaternion.Identity;

    private CharacterAnimatorWorld? characterAnimator => _squad.hero.characterAnimator;

    public void SetMoveTarget(IReadOnlyList<Vector3> path)
    {
        // An empty path changes nothing, so a march already under way goes on.
        if (path.Count == 0)
            return;
        _pathCorners.Clear();
        _pathCorners.AddRange(path);
        _pathIndex = 0;
        _squad.isMoved = true;
        _speedMove = _squad.speedMove * UnitsPerSpeedPoint;
        _heroSpeedCorrect = _squad.HeroBaseID switch
        {
            HeroIds.Slow => 1,
            HeroIds.Fast => 3,
            _ => 2,
        };
        characterAnimator?.SetMoveSpeed(_speedMove);
        characterAnimator?.SetAnimationState(CharacterAnimatorBase.AnimationState.Move);
        BeginSegment();
    }

    /// <summary>Halts where the squad is, without announcing an arrival.</summary>
    public void Stop()
    {
        _squad.isMoved = false;
        _squad.position = WorldStatic.GetPosition(Position);
        characterAnimator?.SetAnimationState(CharacterAnimatorBase.AnimationState.Idle);
    }

    /// <summary>Arrives at once, if the rest of the way takes no longer than this.</summary>
    public void ArriveWithin(double seconds)
    {
        if (!_squad.isMoved)
            return;
        // The way left is the rest of this segment plus the later ones. With 10 and 20 units left,
        // speedMove 2 and the default factor 2, the pace is 2 * 5 * 2 = 20 units a second, so 1.5
        // seconds are enough.
        var length = Vector3.Distance(Position, _point2);
        for (var corner = _pathIndex + 1; corner < _pathCorners.Count; corner++)
            length += Vector3.Distance(_pathCorners[corner - 1], _pathCorners[corner]);
        if (length <= _speedMove * _heroSpeedCorrect * seconds)
            Arrive();
    }

    protected override void OnCreate() => _squad = Object.Require<Squad>();

    protected override void LateUpdate()
    {
        if (!_squad.isMoved)
            return;
        if (Vector3.Distance(Position, _point2) < ArrivalDistance)
        {
            if (++_pathIndex == _pathCorners.Count)
            {
                Arrive();
                return;
            }
            BeginSegment();
        }
        Object.Rotation = Quaternion.Lerp(Object.Rotation, _toRotation, Math.Min(1, TurnRate * Time.Delta));
        _dist += _step * Time.Delta;
        Object.Position = Vector3.Lerp(_point1, _point2, Math.Min(_dist, 1));
        _squad.position = WorldStatic.GetPosition(Position);
    }

    // Others are not seen where the map is still undiscovered.
    protected override void FixedUpdate()
    {
        if (_squad.isMoved && _squad.data.playerID != Owners.Human)
            _squad.SetVisible(WorldStatic.GetHexMap(_squad.data.indexMap)?.GetHex(_squad.position) is not null);
    }

    private void Arrive()
    {
        // Stop derives the squad's cell from Position, so the snap to the last corner must come
        // first. The event goes last, when the squad is already idle.
        Object.Position = _pathCorners[^1];
        Stop();
        SquadEvents.SquadMoveEnd.Send(_squad);
    }

    private void BeginSegment()
    {
        // Starting from the actual position rather than the corner just reached avoids a jump of
        // up to ArrivalDistance.
        _point1 = Position;
        _point2 = _pathCorners[_pathIndex];
        _dist = 0;
        var length = Vector3.Distance(_point1, _point2);
        // At 20 units a second a 40 unit segment gives 0.5, so it takes two seconds. The lower
        // bound keeps a corner that coincides with the current position from dividing by zero.
        _step = _speedMove * _heroSpeedCorrect / Math.Max(length, ArrivalDistance);
        // A segment this short gives no dependable direction, so the previous heading stays.
        if (length >= ArrivalDistance)
            _toRotation = Maths.LookRotation(_point2 - _point1);
    }
}
