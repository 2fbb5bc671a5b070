namespace Hexhold.Animation;

/// <summary>A sprite that is stretched from the shooter to its target for a while.</summary>
public sealed class AASpawnedBeam : AimedSpawnedObject
{
    /// <summary>The child that marks the far end of the beam as it is drawn.</summary>
    public SceneObject? EndAnchor;

    /// <summary>Cells a second at which the beam grows and shrinks, which adds to its life.</summary>
    public float BeamSpeed = 5;

    /// <summary>The altitude by which every beam is sorted.</summary>
    public float AltitudeOffset = 4;

    /// <summary>Seconds at full length.</summary>
    public float LifeTime = 1;

    private Vector3 _pathEndLogicalPosition;
    private float _initialBeamAngle;
    private float _initialBeamWorldLength;
    private Vector3? _initialBeamScale;

    public override bool Play()
    {
        if (!TryGetEnds(out var start, out _pathEndLogicalPosition))
            return false;
        if (EndAnchor == null)
            return LOG.Refuse(this, "Can't Play without EndAnchor gameobject.");
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(BeamSpeed);

        // A pooled beam is still stretched from its last use.
        Object.LocalScale = _initialBeamScale ??= Object.LocalScale;
        var drawn = EndAnchor.Position - Position;
        _initialBeamAngle = drawn.XY.Angle;
        _initialBeamWorldLength = drawn.Length();
        _calculatedCurrentAngle = GetBeamAngleAndSetScale(false);
        if (!base.Play())
            return false;

        var resizeDuration = AATime.ToInt(Vector2.Distance(start.XY, _pathEndLogicalPosition.XY) / BeamSpeed);
        _intLifeTime = AATime.ToInt(LifeTime) + 2 * resizeDuration;
        UpdateDerived();
        sortingOrder = AASettings.LogicalSpace.LogicalPositionToSortingOrder(new(0, 0, AltitudeOffset));
        DoSpawn(SpawnOnStart, SpawnOnStartParams);
        DoSpawn(this, SpawnOnEnd, SpawnOnEndParams, spawnAtPosition: true, _pathEndLogicalPosition, EndAnchor);
        return true;
    }

    /// <summary>The angle to the target; stretches the beam to meet it if asked to.</summary>
    public float GetBeamAngleAndSetScale(bool setScale)
    {
        var reach = (ToWorld(_pathEndLogicalPosition) - Position).XY;
        if (setScale && _initialBeamScale is { } scale)
            Object.LocalScale = scale.WithX(scale.X * reach.Length() / _initialBeamWorldLength);
        return reach.Angle;
    }

    protected override void UpdateDerived()
    {
        _pathEndLogicalPosition = _attackTargetData.UpdateTargetAndGetPosition();
        _calculatedCurrentAngle = GetBeamAngleAndSetScale(true) + _initialBeamAngle;
    }
}
