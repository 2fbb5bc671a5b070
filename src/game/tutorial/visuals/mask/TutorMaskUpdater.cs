/*
 * Compares the watched parts of the pose with their last known values in each late update, and
 * marks the mask dirty on a difference. Nothing is painted here: the renderer picks the mark up at
 * the end of the frame, so several changes in one frame cost one repaint at most. Enabling and
 * disabling mark it too, whatever is watched.
 */
namespace Hexhold.Tutoring;

/// <summary>Has the mask painted again when the watched parts of its object's pose change.</summary>
public sealed class TutorMaskUpdater : Component
{
    internal bool _localPosition;
    internal bool _position;
    internal bool _localRotation;
    internal bool _rotation;
    internal bool _localScale;
    internal bool _scale;

    private Vector3 _oldLocalPosition;
    private Vector3 _oldPosition;
    private Quaternion _oldLocalRotation;
    private Quaternion _oldRotation;
    private Vector3 _oldLocalScale;
    private Vector3 _oldScale;

    public void CheckLocalPosition() => Check(_localPosition, ref _oldLocalPosition, Object.LocalPosition);

    public void CheckPosition() => Check(_position, ref _oldPosition, Position);

    public void CheckLocalRotation() => Check(_localRotation, ref _oldLocalRotation, Object.LocalRotation);

    public void CheckRotation() => Check(_rotation, ref _oldRotation, Object.Rotation);

    public void CheckLocalScale() => Check(_localScale, ref _oldLocalScale, Object.LocalScale);

    public void CheckScale() => Check(_scale, ref _oldScale, Object.WorldScale);

    protected override void OnEnable() => TutorScreenMaskRenderer.SetDirty();

    protected override void OnDisable() => TutorScreenMaskRenderer.SetDirty();

    protected override void LateUpdate()
    {
        CheckLocalPosition();
        CheckPosition();
        CheckLocalRotation();
        CheckRotation();
        CheckLocalScale();
        CheckScale();
    }

    /// <summary>
    /// Equality is exact, so the slightest movement counts.
    /// </summary>
    private static void Check<T>(bool isWatched, ref T old, T now)
        where T : IEquatable<T>
    {
        // An unwatched part keeps its old value, so when watching starts later, the first check
        // compares against that one.
        if (!isWatched || old.Equals(now))
            return;
        old = now;
        TutorScreenMaskRenderer.SetDirty();
    }
}
