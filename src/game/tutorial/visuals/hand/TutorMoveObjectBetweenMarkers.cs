/*
 * Looks up the marked object and both end markers as screen points, converts the points into
 * positions for that object, and tweens it from one to the other. Play repeats the lookup every
 * time and starts a tween only if all of it succeeds. It can be called directly or run by the
 * create and enable callbacks. The object found is kept in a field that the conversion, the tween
 * and Place all read.
 */
namespace Hexhold.Tutoring;

/// <summary>Moves a marked object from where one marker is on the screen to where another is.</summary>
public sealed class TutorMoveObjectBetweenMarkers : Component
{
    public const string NAME = nameof(TutorMoveObjectBetweenMarkers);

    public bool PlayOnAwake;
    public bool PlayOnEnable;
    public bool StopOnDisable;
    public float Delay;

    /// <summary>Runs on real time.</summary>
    public bool IndependentUpdate;
    public EaseParameters MoveEase = new();
    public string ObjectMarker = "";
    public CameraSelector ObjectCamera = new();
    public string FromMarker = "";
    public CameraSelector FromCamera = new();
    public string ToMarker = "";
    public CameraSelector ToCamera = new();

    private Tween? _moveTweener;
    private SceneObject _objectTransform = null!;

    public void Play()
    {
        // The object has to be located first, because Convert reads the _objectTransform that this
        // call fills in.
        if (
            !Locate(ObjectMarker, ObjectCamera, nameof(ObjectMarker), out _, out _objectTransform)
            || !Locate(FromMarker, FromCamera, nameof(FromMarker), out var start, out _)
            || !Locate(ToMarker, ToCamera, nameof(ToMarker), out var end, out _)
            || !Convert(start, "from", out var fromPos)
            || !Convert(end, "to", out var toPos)
        )
            return;

        // Ends an earlier move, so that two tweens do not place the same object in turn.
        _moveTweener?.Kill();
        _moveTweener = CreateTweener(fromPos, toPos);
    }

    /// <summary>
    /// Needs _objectTransform to be set, as Play does. The eased share mixes the ends: 0.25 between
    /// X 100 and X 300 gives 150.
    /// </summary>
    public Tween CreateTweener(Vector3 fromPos, Vector3 toPos) =>
        Tween
            .Value(0, 1, MoveEase.duration, share => Place(Vector3.Lerp(fromPos, toPos, share)))
            .SetEase(MoveEase)
            .SetDelay(Delay)
            .SetUnscaled(IndependentUpdate)
            .BindTo(_objectTransform);

    protected override void OnCreate()
    {
        if (PlayOnAwake)
            Play();
    }

    protected override void OnEnable()
    {
        if (PlayOnEnable)
            Play();
    }

    protected override void OnDisable()
    {
        // Without the flag the move outlasts this component, as the tween is bound to the moved
        // object.
        if (StopOnDisable)
            _moveTweener?.Kill();
    }

    private static bool Locate(
        string marker,
        CameraSelector camera,
        string field,
        out Vector2 point,
        out SceneObject marked
    ) => TutorHelper.TryGetScreenPosOfMarker(marker, camera, out point, out marked, Vector3.Zero, $"Field: {field}");

    private bool Convert(Vector2 screenPoint, string end, out Vector3 place)
    {
        if (TutorHelper.TryGetPositionInObjectSpace(screenPoint, _objectTransform, ObjectCamera, out place))
            return true;
        Log.Error($"{NAME}: failed to calc '{end}' position for marked object: {ObjectMarker}");
        return false;
    }

    private void Place(Vector3 place)
    {
        // A RectObject takes the converted position as a local one, other objects through
        // Position.
        if (_objectTransform is RectObject)
            _objectTransform.LocalPosition = place;
        else
            _objectTransform.Position = place;
    }
}
