/*
 * Keeps the animator's logical position and facing and carries them over to the scene object. The
 * position changes by direct assignment, by a glide that LinearMoveTo starts, or in height by a
 * jump; UpdatePosition steps the glide and the jump, and SetPosition then places the object and
 * derives its projected altitude. Moves by speed are handed to an AAMover, which StopMovement
 * halts together with a glide. While canDrivePosition is off, an assigned position is stored but
 * the object is not placed from here.
 */
using static Hexhold.Animation.Limits.Const;

namespace Hexhold.Animation;

public sealed partial class AtlasAnimator
{
    /// <summary>Extra height of the whole animator above its logical position, in cells.</summary>
    public float Altitude;
    public bool UseAltitudeScaling;
    public bool UseShadowFading;
    public float FadeStartAltitude;
    public bool PinToIsland;

    private Vector3 _logicalPosition;
    private float _angle;
    private AAMover? aaMover;
    private AngleUpdateSubscription? _angleUpdate1;
    private AngleUpdateSubscription? _angleUpdate2;
    private int _lastTimePositionChangeRequested;
    private int _deltaTimeBetweenPositionChangeRequests;
    private int _linearMoveStartTime;
    private int _linearMoveEndTime;
    private int _linearMoveDuration;
    private Vector3 _linearMoveStartPosition;
    private Vector3 _linearMoveEndPosition;

    public bool canDrivePosition { get; set; } = true;
    public float logicalRadius { get; private set; }
    public float logicalAltitude => Altitude + _logicalPosition.Z;
    public float fadeStartAltitude => FadeStartAltitude * AASettings.LogicalSpace.CellSize.Z;
    public bool isLinearMoveInProgress { get; private set; }
    public bool isMoving => isLinearMoveInProgress || aaMover is { isMoving: true };
    public AngleUpdateSubscription AngleUpdate_subscription1 => _angleUpdate1 ??= new();
    public AngleUpdateSubscription AngleUpdate_subscription2 => _angleUpdate2 ??= new();
    public float engineAngle => _angle;

    public Vector3 logicalPosition
    {
        get => _logicalPosition;
        set
        {
            _logicalPosition = value;
            // A direct assignment ends a running glide, which would otherwise overwrite the new
            // value at its next step. It also counts as a request for the pacing of later glides.
            if (canDrivePosition)
            {
                OnPositionChangeRequested();
                isLinearMoveInProgress = false;
            }
            SetPosition(value);
        }
    }

    public bool pinToIsland
    {
        get => PinToIsland;
        set
        {
            if (PinToIsland == value)
                return;
            PinToIsland = value;
            SetPosition(_logicalPosition);
        }
    }

    /// <summary>Degrees in [0, 360): 0 faces down the screen and 90 to the right.</summary>
    public float angle
    {
        get => _angle;
        set
        {
            // The comparison comes before the wrapping, so setting 360 on a facing of 0 still
            // notifies the listeners with 0. NaN and infinity never reach them.
            if (!float.IsFinite(value) || value == _angle)
                return;
            _angle = AAMathf.WrapTo360(value);
            forceUpdatePaused = true;
            _angleUpdate1?.Invoke(_angle);
            _angleUpdate2?.Invoke(_angle);
            characterAnimator?.SetAngle(_angle);
        }
    }

    public Vector2 lookDirection
    {
        set
        {
            // A zero vector has no direction, so LookAt on the animator's own position keeps the
            // facing.
            if (value.LengthSquared() < float.Epsilon)
                return;
            float flip = AASettings.LogicalSpace.invertXY ? 180 : 0;
            angle = AAMathf.WrapTo360(value.Angle + AAMathf.AnimatorAngleBias + flip);
        }
    }

    public void LookAt(Vector2 position) => lookDirection = position - _logicalPosition.XY;

    public void SetLogicalRadius(float r) => logicalRadius = MathF.Max(0, r);

    /// <summary>Places the animator's object, and with it chooses its sorting order.</summary>
    public void SetPosition(Vector3 logicalPosition)
    {
        // The argument is not stored, so callers update _logicalPosition themselves. Height is
        // left out of the placement and handled by UpdateProjectedAltitude.
        if (canDrivePosition)
            AASettings.LogicalSpace.SetObjectToLogicalPosition(this, logicalPosition, PinToIsland, useAltitude: false);
        UpdateProjectedAltitude();
    }

    public void UpdateProjectedAltitude()
    {
        LocalAltitudeProjectedToY = logicalAltitude * AASettings.LogicalSpace.CellSize.Z;
        LocalAltitudeProjectedToX = logicalAltitude * AltitudeToX;
        SetProjectedAltitude(LocalAltitudeProjectedToY, this);
    }

    /// <summary>Measures how often the simulation moves the animator, which paces the smoothed moves.</summary>
    public void OnPositionChangeRequested()
    {
        // Requests at times 1000 and 1250 give an interval of 250. Another request at 1250 keeps
        // it, which matters because the paced LinearMoveTo can make two in one call. A last time
        // of 0 means no earlier request.
        if (_lastTimePositionChangeRequested == 0)
            _deltaTimeBetweenPositionChangeRequests = 0;
        else if (_lastTimePositionChangeRequested != Time)
            _deltaTimeBetweenPositionChangeRequests = Time - _lastTimePositionChangeRequested;
        _lastTimePositionChangeRequested = Time;
    }

    /// <summary>Glides to a position over the interval between the last two position requests.</summary>
    public void LinearMoveTo(Vector3 newLogicalPosition)
    {
        OnPositionChangeRequested();
        LinearMoveTo(newLogicalPosition, _deltaTimeBetweenPositionChangeRequests);
    }

    public void LinearMoveTo(Vector3 newLogicalPosition, float deltaTime) =>
        LinearMoveTo(newLogicalPosition, AATime.ToInt(deltaTime));

    /// <summary>
    /// The type of the duration picks the overload: an int is already in internal time units, while
    /// a float first goes through AATime.ToInt.
    /// </summary>
    public void LinearMoveTo(Vector3 newLogicalPosition, int duration)
    {
        if (!canDrivePosition)
        {
            LogError("Can't drive its own position.");
            return;
        }
        if (AASettings.recalculationMode || duration < MicroTime)
        {
            // Assigning the property places the object at once and cancels any glide in progress.
            logicalPosition = newLogicalPosition;
            return;
        }
        OnPositionChangeRequested();
        isLinearMoveInProgress = true;
        // A new target given in mid-glide continues from the point reached so far.
        _linearMoveStartPosition = _logicalPosition;
        _linearMoveEndPosition = newLogicalPosition;
        _linearMoveStartTime = Time;
        _linearMoveDuration = duration;
        _linearMoveEndTime = Time + duration;
    }

    public void LinearMoveAnimationUpdate()
    {
        isLinearMoveInProgress = Time < _linearMoveEndTime;
        var progress = (Time - _linearMoveStartTime) / (float)_linearMoveDuration;
        // Writes the field, because the property would cancel the glide. For a start at 1000 and a
        // duration of 200, time 1050 gives a progress of 0.25; from 1200 on the exact end is used,
        // so a late update cannot overshoot.
        _logicalPosition = isLinearMoveInProgress
            ? Vector3.Lerp(_linearMoveStartPosition, _linearMoveEndPosition, progress)
            : _linearMoveEndPosition;
    }

    public bool MoveTo(Vector3 logicalPosition, float speed, string? moveAnimName, string? targetAnimName) =>
        MoveFromTo(_logicalPosition, logicalPosition, speed, moveAnimName, targetAnimName);

    public bool MoveFromTo(
        Vector3 from,
        Vector3 to,
        float speed,
        string? moveAnimName,
        string? targetAnimName,
        bool treatSpeedAsTime = false
    )
    {
        StopMovement();
        // The mover is made once and then reused. If making it fails, the field stays null and the
        // next call tries again.
        if (aaMover != null)
            return aaMover.MoveFromTo(from, to, speed, moveAnimName, targetAnimName, this, treatSpeedAsTime);
        if (!AAMover.MoveLinearFromTo(out var mover, Object, from, to, speed, moveAnimName, targetAnimName, this))
            return false;
        aaMover = mover;
        return true;
    }

    public void StopMovement()
    {
        aaMover?.Halt();
        ResetLinearMove();
    }

    private void ResetLinearMove()
    {
        // Clearing the request time too makes the next paced glide begin with an interval of 0
        // instead of the whole pause since the last request.
        isLinearMoveInProgress = false;
        _lastTimePositionChangeRequested = _deltaTimeBetweenPositionChangeRequests = 0;
        _linearMoveStartTime = _linearMoveEndTime = _linearMoveDuration = 0;
        _linearMoveStartPosition = _linearMoveEndPosition = default;
    }

    private void UpdatePosition()
    {
        // Read before the updates, since each clears its flag on its last step and that final
        // position must still be placed.
        var moved = isLinearMoveInProgress || isJumpFXInProgress;
        if (isLinearMoveInProgress)
            LinearMoveAnimationUpdate();
        // Runs after the glide, which writes all three coordinates and would overwrite the jump's
        // height.
        if (isJumpFXInProgress)
            JumpAnimationUpdate(DeltaTime);
        // Altitude is a plain field that can change without notice, so the projection is refreshed
        // even when nothing moved.
        if (moved)
            SetPosition(_logicalPosition);
        else
            UpdateProjectedAltitude();
    }
}
