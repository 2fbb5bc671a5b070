namespace Hexhold.Animation;

/// <summary>What projectiles fly to: a point, or an object that is followed for as long as it lives.</summary>
public sealed class AttackTargetData : ILoggable
{
    private AttackTargetType _targetType;
    private Vector3 _lastKnownPosition;
    private IPositionable? _positionableObject;
    private uint _initialLiveIDOfPositionableObject;

    public float logicalRadius { get; private set; }
    public bool isTargetSet => _targetType != AttackTargetType.none;
    public bool isStaticTarget => _targetType != AttackTargetType.IPositionable;

    public bool SetTarget(Vector3 logicalPosition, float logicalRadius)
    {
        _targetType = AttackTargetType.StaticPosition;
        _lastKnownPosition = logicalPosition;
        this.logicalRadius = logicalRadius;
        return true;
    }

    public bool SetTarget(IPositionable? obj)
    {
        if (obj == null || Lifetime.IsDestroyed(obj))
        {
            ResetTarget();
            return false;
        }
        SetTarget(AATools.GetObjectImpactPointPosition(obj), obj.logicalRadius);
        if (obj.liveID == 0)
            return true;
        _targetType = AttackTargetType.IPositionable;
        _positionableObject = obj;
        _initialLiveIDOfPositionableObject = obj.liveID;
        return true;
    }

    public void ResetTarget()
    {
        _targetType = AttackTargetType.none;
        _lastKnownPosition = default;
        _positionableObject = null;
        logicalRadius = 0;
    }

    public bool CopyTargetData(AttackTargetData? source)
    {
        if (source is not { isTargetSet: true })
        {
            ResetTarget();
            return true;
        }
        // The object may have been reused since the source last looked; its successor is not the target.
        source.UpdateLastKnownPosition();
        return source.isStaticTarget
            ? SetTarget(source._lastKnownPosition, source.logicalRadius)
            : SetTarget(source._positionableObject);
    }

    /// <summary>Follows an object target; one that died or was reused freezes where it was last seen.</summary>
    public void UpdateLastKnownPosition()
    {
        if (isStaticTarget)
            return;
        if (_positionableObject is { } obj && !Lifetime.IsDestroyed(obj))
        {
            logicalRadius = obj.logicalRadius;
            if (obj.liveID == _initialLiveIDOfPositionableObject)
            {
                _lastKnownPosition = AATools.GetObjectImpactPointPosition(obj);
                return;
            }
        }
        _targetType = AttackTargetType.StaticPosition;
    }

    public Vector3 UpdateTargetAndGetPosition()
    {
        UpdateLastKnownPosition();
        return _lastKnownPosition;
    }
}
