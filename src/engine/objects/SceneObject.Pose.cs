namespace Hexhold.Engine;

public partial class SceneObject
{
    private Vector3 _localPosition;
    private Quaternion _localRotation = Quaternion.Identity;
    private Vector3 _localScale = Vector3.One;
    private Matrix4x4 _toWorld;
    private bool _isStale = true;

    // The children whose pose was worked out since this one last moved, as a chain. Only they need telling of a move,
    // and most children of a figure, its other states, are never among them.
    private SceneObject? _firstDependant;
    private SceneObject? _nextDependant;
    private bool _isDependant;

    public virtual Vector3 LocalPosition
    {
        get => _localPosition;
        set => Change(ref _localPosition, value);
    }

    public Quaternion LocalRotation
    {
        get => _localRotation;
        set => Change(ref _localRotation, value);
    }

    public Vector3 LocalScale
    {
        get => _localScale;
        set => Change(ref _localScale, value);
    }

    public Vector3 Position
    {
        get => Parent is null ? LocalPosition : ToWorld.Translation;
        set => LocalPosition = Parent?.InverseTransformPoint(value) ?? value;
    }

    public Quaternion Rotation
    {
        get => Parent is null ? _localRotation : Parent.Rotation * _localRotation;
        set => LocalRotation = Parent is null ? value : Quaternion.Conjugate(Parent.Rotation) * value;
    }

    /// <summary>The product of the scales down to here; exact unless a scaled parent is also turned.</summary>
    public Vector3 WorldScale => Parent is null ? _localScale : Parent.WorldScale * _localScale;

    public Vector3 LocalEulerAngles
    {
        get => _localRotation.Euler;
        set => LocalRotation = Maths.Euler(value);
    }

    public Vector3 EulerAngles
    {
        get => Rotation.Euler;
        set => Rotation = Maths.Euler(value);
    }

    /// <summary>Degrees about z, counter-clockwise.</summary>
    public float LocalAngle
    {
        get => LocalEulerAngles.Z;
        set => LocalRotation = Maths.Euler(0, 0, value);
    }

    /// <inheritdoc cref="LocalAngle"/>
    public float Angle
    {
        get => EulerAngles.Z;
        set => Rotation = Maths.Euler(0, 0, value);
    }

    public Vector3 Right => Rotation * Vector3.UnitX;

    public Vector3 Up => Rotation * Vector3.UnitY;

    public Vector3 Forward => Rotation * Vector3.UnitZ;

    /// <summary>The matrix from local to world coordinates.</summary>
    public ref readonly Matrix4x4 ToWorld
    {
        get
        {
            Refresh();
            return ref _toWorld;
        }
    }

    /// <summary>Points +z at a place in the world.</summary>
    public void LookAt(Vector3 point) => Rotation = Maths.LookRotation(point - Position);

    public Vector3 TransformPoint(Vector3 local) => Vector3.Transform(local, ToWorld);

    /// <summary>A world point in local coordinates. An axis scaled to nothing counts as unscaled.</summary>
    public Vector3 InverseTransformPoint(Vector3 world)
    {
        var inParent = Parent?.InverseTransformPoint(world) ?? world;
        return Divide(Quaternion.Conjugate(_localRotation) * (inParent - LocalPosition), _localScale);
    }

    private protected void Change<T>(ref T member, T value)
        where T : IEquatable<T>
    {
        if (member.Equals(value))
            return;
        member = value;
        Invalidate();
    }

    /// <summary>Brings the cached pose up to date. A fresh object always has fresh parents.</summary>
    private protected void Refresh()
    {
        if (!_isStale)
            return;
        _isStale = false;
        var local = Matrix4x4.CreateScale(_localScale);
        if (!_localRotation.IsIdentity)
            local *= Matrix4x4.CreateFromQuaternion(_localRotation);
        local.Translation = PlaceInParent();
        _toWorld = Parent is null ? local : local * Parent.ToWorld;
        if (Parent is null || _isDependant)
            return;
        (_nextDependant, _isDependant) = (Parent._firstDependant, true);
        Parent._firstDependant = this;
    }

    /// <summary>Works out the local position while the pose is refreshed.</summary>
    private protected virtual Vector3 PlaceInParent() => _localPosition;

    private static Vector3 Divide(Vector3 value, Vector3 scale) =>
        value / new Vector3(scale.X == 0 ? 1 : scale.X, scale.Y == 0 ? 1 : scale.Y, scale.Z == 0 ? 1 : scale.Z);

    private void SetWorldPose(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        Position = position;
        Rotation = rotation;
        LocalScale = Divide(scale, Parent?.WorldScale ?? Vector3.One);
    }

    private void Invalidate()
    {
        if (_isStale)
            return;
        _isStale = true;
        while (_firstDependant is { } child)
        {
            (_firstDependant, child._nextDependant, child._isDependant) = (child._nextDependant, null, false);
            child.Invalidate();
        }
    }

    private void StopDependingOnParent()
    {
        if (!_isDependant)
            return;
        ref var link = ref Parent!._firstDependant;
        while (link != this)
            link = ref link!._nextDependant;
        (link, _nextDependant, _isDependant) = (_nextDependant, null, false);
    }
}
