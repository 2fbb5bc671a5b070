/*
 * Moves the camera in two stages: input, or code that moves the anchor object, sets an anchor
 * within the limits, and LateUpdate brings the camera nearer to it frame by frame. A drag
 * remembers the map point under the finger at its start and asks CameramanMath for the anchor that
 * keeps it there. A scripted move places the camera directly from its tween, and until it ends
 * both user input and LateUpdate stand aside. Init must run first, since it creates the geometry
 * and the tween that the other methods use.
 */
namespace Hexhold.WorldMap;

/// <summary>A camera rig over a flat map: follows the finger, glides on, keeps inside the map and plays moves.</summary>
public class CameramanBase : Component
{
    internal Camera _camera = null!;

    /// <summary>Its position holds the anchor's x, y and altitude, so that moving it moves the camera.</summary>
    internal SceneObject _cameraAnchor = null!;
    internal CampaignMapCameraParams _params = null!;

    /// <summary>Whether the camera glides to its anchor rather than jumps.</summary>
    public bool inertia = true;

    private VectorXYA _anchorXYA;
    private VectorXYA _tweenFrom;
    private VectorXYA _tweenTo;
    private CameramanMath _math = null!;
    private Tween<float>? _moveTweener;
    private Action? _onMoveTweenerCompleted;
    private float _moveProgress;
    private bool _isDragging;
    private bool _isInitialized;
    private float _lastDragTimestamp;
    private Vector3 _mapPoint;

    public VectorXYA cameraXYA { get; set; }
    public bool isUserInputAllowed => IsUserInputEnabled() && !IsMoving;
    public bool isInertiaForbidden => !inertia || IsMoving;

    private bool IsMoving => _moveTweener is { IsPlaying: true };

    public void Init()
    {
        // The geometry reads the map's bounds from _params as it is built, so _camera and _params
        // must be set before Init.
        _math = new CameramanMath(_camera, _params);
        CreateMoveTweener();
        SetInitialCameraPosition(Vector2.Zero);
        _isInitialized = true;
    }

    public void SetInitialCameraPosition(Vector2 xy) =>
        SetInitialCameraPosition(new VectorXYA(xy, _params.defaultAltitude));

    public void SetInitialCameraPosition(VectorXYA xya)
    {
        SetCameraXYAltitude_Unsafe(_math.AdjustCameraXYA(xya, false));
        // The anchor goes where the camera now is, so that LateUpdate has nothing to glide to.
        SetAnchorXYAltitude_Safe(cameraXYA, false);
    }

    public void TweenCameraPosition(VectorXYA start, VectorXYA end, float duration, Ease ease, Action? onCompleted)
    {
        _tweenFrom = _math.AdjustCameraXYA(start, false);
        _tweenTo = _math.AdjustCameraXYA(end, false);
        // A move started during another replaces its callback, so the earlier one is not called.
        _onMoveTweenerCompleted = onCompleted;
        _moveTweener?.ChangeValues(0, 1, duration);
        _moveTweener?.SetEase(ease);
        _moveTweener?.Restart();
    }

    public void OnBeginDrag(Vector2 screenXY)
    {
        _isDragging = isUserInputAllowed;
        if (!_isDragging)
            return;
        _lastDragTimestamp = Time.Unscaled;
        _mapPoint = _math.GetScreenPointOnMap(screenXY);
    }

    public void OnDrag(Vector2 screenXY, float zoomDelta)
    {
        // A drag that was refused, or cut off by a move, begins afresh once input is allowed,
        // grabbing the point now under the finger, so the map does not jump.
        if (_isDragging && isUserInputAllowed)
            SetAnchorXYAltitude_Safe(GetNewAchorXYAltitude_Unsafe(screenXY, zoomDelta), true);
        else
            OnBeginDrag(screenXY);
    }

    public void OnEndDrag(Vector2 screenXY, float zoomDelta)
    {
        if (_isDragging && isUserInputAllowed)
        {
            // A finger that rested before it was lifted throws the map hardly at all.
            var framesAtRest = (Time.Unscaled - _lastDragTimestamp) * 60;
            // This call renews _lastDragTimestamp, so the rest has to be measured before it. A
            // lift 0.15 seconds after the last drag counts 9 frames and leaves a tenth of the full
            // glide.
            var anchor = GetNewAchorXYAltitude_Unsafe(screenXY, zoomDelta);
            var glide = (anchor - cameraXYA) * _params.inertiaOnDragEnd / (framesAtRest + 1);
            SetAnchorXYAltitude_Safe(anchor + glide, false);
        }
        _isDragging = false;
    }

    public void CancelDrag()
    {
        _isDragging = false;
        SetAnchorXYAltitude_Safe(cameraXYA, false);
    }

    public void HandleMouseWheel()
    {
        // Adding to the anchor, not the camera, lets quick wheel steps add up while the camera is
        // still on its way.
        if (isUserInputAllowed && !_isDragging && Input.Wheel != 0)
            SetAnchorXYAltitude_Safe(_anchorXYA + new VectorXYA(0, 0, Input.Wheel * _params.mouseWheelZoomSpeed), true);
    }

    public void AddMultiTouchZoomSpeed(float delta) => _params.multiTouchZoomSpeed += delta;

    public float GetMultiTouchZoomSpeed() => _params.multiTouchZoomSpeed;

    /// <summary>Places the camera without regard to the limits.</summary>
    public void SetCameraXYAltitude_Unsafe(VectorXYA xya)
    {
        cameraXYA = xya;
        Object.Position = new Vector3(xya.xy, _params.boundingQuad.Bounds.Center.Z);
        _camera.Object.LocalPosition = new Vector3(0, 0, -xya.a);
        _math.ApplyCameraPitch(xya.a);
    }

    /// <summary>Sets where the camera is heading, within the limits.</summary>
    public VectorXYA SetAnchorXYAltitude_Safe(VectorXYA xya, bool isElastic)
    {
        _anchorXYA = _math.AdjustCameraXYA(xya, isElastic);
        _cameraAnchor.Position = _anchorXYA.vector;
        return _anchorXYA;
    }

    /// <summary>The anchor that keeps the grabbed map point under the fingers.</summary>
    public VectorXYA GetNewAchorXYAltitude_Unsafe(Vector2 screenXY, float zoomDelta)
    {
        _lastDragTimestamp = Time.Unscaled;
        var a = cameraXYA.a;
        // Zoom grows with the altitude: a speed of 0.5 and a delta of 0.02 add 1 at the default
        // altitude and 2 at twice that.
        a += a / _params.defaultAltitude * (_params.multiTouchZoomSpeed * zoomDelta) * 100;
        return _math.CalcCameraXYA_ByMapPointOnScreen(_mapPoint, screenXY, a);
    }

    protected virtual bool IsUserInputEnabled() => true;

    protected override void LateUpdate()
    {
        if (!_isInitialized || IsMoving)
            return;

        if (_isDragging && IsUserInputEnabled())
        {
            Approach(Time.Delta * _params.dragFollowSpeed);
            return;
        }

        // Other code may have moved the anchor object; its place is taken over, clamped without
        // slack, before the camera follows.
        var carried = (VectorXYA)_cameraAnchor.Position;
        if (_anchorXYA != carried)
            SetAnchorXYAltitude_Safe(carried, false);
        if (cameraXYA != _anchorXYA)
            Approach(inertia ? Time.Delta * _params.anchorFollowSpeed : 1);
    }

    private void Approach(float share) => SetCameraXYAltitude_Unsafe(VectorXYA.Lerp(cameraXYA, _anchorXYA, share));

    private void CreateMoveTweener()
    {
        _moveTweener = Tween.To(() => _moveProgress, OnMoveStep, 1f, 1);
        _moveTweener.Keep().BindTo(this).OnComplete(OnMoveCompleted).Pause();
    }

    private void OnMoveStep(float progress)
    {
        _moveProgress = progress;
        // Unclamped, so an ease that overshoots carries the camera past the end and back.
        SetCameraXYAltitude_Unsafe(VectorXYA.LerpUnclamped(_tweenFrom, _tweenTo, progress));
    }

    private void OnMoveCompleted()
    {
        // Without this the camera would glide back to the anchor from before the move.
        SetAnchorXYAltitude_Safe(cameraXYA, false);
        var onCompleted = _onMoveTweenerCompleted;
        // Cleared before the call, because the callback may start another move and set its own.
        _onMoveTweenerCompleted = null;
        onCompleted?.Invoke();
    }
}
