namespace Hexhold.WorldMap;

/// <summary>The world map's camera rig: follows a target smoothly and looks down more steeply from farther away.</summary>
public sealed class CameraManager : Component
{
    private const float SlideDeadZone = 0.2f;
    private const float SlideFullZone = 0.5f;
    private const float SlideLeastRamp = 0.05f;
    private const float SlideSpeed = 0.75f;

    /// <summary>The lens, in degrees, for which that speed was chosen.</summary>
    private const float SlideLens = 60;
    private const float FollowSpeedPressed = 20;
    private const float FollowSpeedFree = 3;
    private const float ZoomSpeed = 3;
    private const float SettleSpeed = 10;

    /// <summary>Whether the map slides when the pointer nears the screen's edge.</summary>
    public static bool isSlide;

    public static Vector3 currentPosition;

    /// <summary>The free marker that the rig follows while it follows no object.</summary>
    public SceneObject cameraTarget = null!;

    /// <summary>The wanted local z of the camera: negative, and farther the lower.</summary>
    public float zoom;

    private SceneObject _currentTarget = null!;
    private Camera _camera = null!;
    private SceneObject _rootRotate = null!;
    private float _zoom;
    private float _angle;
    private float _restZone;

    /// <summary>The pitch in degrees: 25 when nearest, 45 from middle distance on.</summary>
    public static float PitchAt(float zoom) => MathF.Min(((zoom + 160) / -120 + 1) * 40 + 25, 45);

    public void SetDefaultCameraTarget()
    {
        _currentTarget = cameraTarget;
        cameraTarget.Position = Position;
    }

    /// <summary>Lets go of a followed object, but leaves a marker that is followed already where it is.</summary>
    public void FollowMarker()
    {
        if (_currentTarget != cameraTarget)
            SetDefaultCameraTarget();
    }

    public void SetCameraTarget(SceneObject target) => _currentTarget = target;

    public void SetCameraTargetPoint(Vector3 point)
    {
        _currentTarget = cameraTarget;
        cameraTarget.Position = point;
    }

    public void SetPosition(float x, float y, float z)
    {
        Object.Position = new Vector3(x, y, z);
        SetDefaultCameraTarget();
    }

    /// <summary>Zooms at once, without the glide.</summary>
    public void SetZoom(float value)
    {
        zoom = _zoom = value;
        _camera.Object.LocalPosition = new Vector3(0, 0, value);
        SetCameraAngle();
        _rootRotate.LocalRotation = Maths.Euler(_angle, 0, 0);
    }

    public void SetCameraAngle() => _angle = PitchAt(_zoom);

    protected override void OnCreate()
    {
        _camera = GetInChildren<Camera>()!;
        _rootRotate = _camera.Object.Parent!;
        zoom = _zoom = _camera.Object.LocalPosition.Z;
        SetDefaultCameraTarget();
        CameraEvents.CameraTarget.Subscribe(SetCameraTarget);
        CameraEvents.CameraTargetPoint.Subscribe(SetCameraTargetPoint);
    }

    protected override void LateUpdate()
    {
        if (isSlide && InputManager.CanMoveMap)
            SlideTowardsPointer();
        else
            _restZone = float.MaxValue;
        currentPosition = Position;

        if (!_currentTarget.IsAlive())
            SetDefaultCameraTarget();
        var followSpeed =
            Input.MouseHeld || InputManager.KeyboardPan != Vector3.Zero ? FollowSpeedPressed : FollowSpeedFree;
        Object.Position = Vector3.Lerp(Position, _currentTarget.Position, Step(followSpeed));

        _zoom = Maths.Lerp(_zoom, zoom, Step(ZoomSpeed));
        var lens = _camera.Object;
        lens.LocalPosition = Vector3.Lerp(lens.LocalPosition, new Vector3(0, 0, _zoom), Step(SettleSpeed));
        SetCameraAngle();
        _rootRotate.LocalRotation = Quaternion.Lerp(
            _rootRotate.LocalRotation,
            Maths.Euler(_angle, 0, 0),
            Step(SettleSpeed)
        );
    }

    private static float Step(float speed) => Maths.Clamp01(Time.Delta * speed);

    private static float WidthThrough(float lens) => MathF.Tan(lens / 2 * Maths.Deg2Rad);

    // What was picked up near the edge must find its neighbours in their places, so the map only begins to slide where the
    // pointer is carried farther out, and is at full speed at the edge.
    private void SlideTowardsPointer()
    {
        var fromCentre = Input.MousePosition / new Vector2(Screen.Width, Screen.Height) - new Vector2(0.5f);
        var distance = fromCentre.Length();
        _restZone = MathF.Max(SlideDeadZone, MathF.Min(_restZone, distance));
        if (distance <= _restZone)
            return;
        FollowMarker();
        var push = Maths.Clamp01((distance - _restZone) / MathF.Max(SlideFullZone - _restZone, SlideLeastRamp));
        var speed = SlideSpeed * WidthThrough(_camera.FieldOfView) / WidthThrough(SlideLens);
        cameraTarget.Position += fromCentre.ToXZ() * (-_zoom * speed * push * Time.Delta);
    }
}
