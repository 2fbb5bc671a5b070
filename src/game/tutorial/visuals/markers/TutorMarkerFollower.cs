/*
 * Looks the marked object up by name in every late update and moves this object there, plus an
 * offset. If asked, it goes through the screen from one camera to another; otherwise it takes the
 * centre of the target's screen rectangle, or its world position where there is no such rectangle.
 * When a lookup fails, the object stays where it was.
 */
namespace Hexhold.Tutoring;

/// <summary>Keeps its object on a marked one.</summary>
public sealed class TutorMarkerFollower : Component
{
    public const string NAME = nameof(TutorMarkerFollower);

    internal string _markedObject = "";
    internal Vector3 _positionOffset;

    /// <summary>For objects that different cameras see: they then meet on the screen, not in the world.</summary>
    internal bool _resolveViaScreenSpace;
    internal CameraSelector _sourceCamera = new();
    internal CameraSelector _targetCamera = new(CameraSelector.CameraTypes.TutorCamera);

    private Canvas? _cachedCanvas;

    /// <summary>
    /// Places the object at once, without waiting for the next late update.
    /// </summary>
    protected override void OnEnable() => LateUpdate();

    protected override void LateUpdate()
    {
        if (TutorHelper.FindMarked(_markedObject) is not { } marked)
            return;

        if (_resolveViaScreenSpace)
            FollowOnScreen();
        else if (TutorHelper.TryGetScreenSpaceRect(marked as RectObject, ref _cachedCanvas, out var area))
            Position = Tutor.ScreenToWorldPoint(area.Center) + _positionOffset;
        else
            Position = marked.Position + _positionOffset;
    }

    private void FollowOnScreen()
    {
        if (
            !TutorHelper.TryGetScreenPosOfMarker(
                _markedObject,
                _sourceCamera,
                out var point,
                out _,
                _positionOffset,
                NAME
            ) || !TutorHelper.TryGetPositionInObjectSpace(point, Object, _targetCamera, out var place)
        )
            return;
        // Under a RectObject the place found is set as a local position, under any other parent as
        // a world one.
        if (Object.Parent is RectObject)
            Object.LocalPosition = place;
        else
            Position = place;
    }
}
