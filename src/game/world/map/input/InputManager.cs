namespace Hexhold.WorldMap;

/// <summary>The world map's input: pans and zooms the camera, and announces taps on squads and on the ground.</summary>
public sealed class InputManager : Component
{
    /// <summary>The camera's distance when zoomed all the way out.</summary>
    public const float ZOOM_MIN = 160;

    /// <summary>The camera's distance when zoomed all the way in.</summary>
    public const float ZOOM_MAX = 40;

    private const int MapObjectsMask = ~(1 << TownScene.Layer | 1 << Camera.HiddenLayer);
    private const float TapSlack = 4;
    private const float FlingFactor = 10;
    private const float PinchPixelsPerUnit = 10;
    private const float ZoomPerWheelNotch = 10;
    private static readonly Vector2 PanLimit = new(300, 230);

    /// <summary>The press has moved too far to be a tap.</summary>
    public static bool isMoved;

    /// <summary>A press on the map is in progress.</summary>
    public static bool isMouseDown;

    /// <summary>The press drags something other than the map.</summary>
    public static bool isFreeze;

    /// <summary>The ground point under the pressed pointer.</summary>
    public static Vector3 CurrentPoint;

    /// <summary>Moved to every ground click.</summary>
    internal SceneObject testClickPoint = null!;

    private readonly List<SceneObject> _uiHits = [];
    private readonly List<RaycastHit> _hits = [];
    private CameraManager _cameraManager = null!;
    private Camera _cam = null!;
    private float _groundHeight;
    private Vector2 _mouseDown;
    private Vector2 _mouseCurrent;
    private Vector3 _delta;
    private float _zoom;
    private float _zoomUndo;
    private bool _zooming;

    internal static bool CanMoveMap => !Tutor.isTutorActive || TutorGameAgent.IsEnabledMapMoveAndZoom();

    /// <summary>The direction on the ground that the held W, A, S and D keys ask for.</summary>
    internal static Vector3 KeyboardPan => new(Axis(Key.A, Key.D), 0, Axis(Key.S, Key.W));

    private static bool CanSelectObjects => !Tutor.isTutorActive || TutorGameAgent.IsEnabledMapObjectSelection();

    private SceneObject Marker => _cameraManager.cameraTarget;

    /// <summary>Glides to a distance from the map, or jumps there.</summary>
    public void SetZoom(float zoom, bool isInstant)
    {
        _zoomUndo = _zoom;
        _zoom = -zoom;
        if (isInstant)
            _cameraManager.SetZoom(_zoom);
    }

    public void SetZoomUndo() => _zoom = _zoomUndo;

    public void InputCameraLayerSet(float height, Vector3 point)
    {
        _groundHeight = height;
        _cameraManager.SetPosition(point.X, point.Y, point.Z);
        MultiTouchInput.enabled = true;
    }

    public bool IsOverUI()
    {
        for (var i = 0; i < Input.TouchCount; i++)
        {
            if (CheckCanvas(Input.GetTouch(i).Position))
                return true;
        }
        return false;
    }

    /// <summary>Whether any interface but the tutorial's own screen lies under the point.</summary>
    public bool CheckCanvas(Vector2 screenPoint)
    {
        _uiHits.Clear();
        Pointer.RaycastAll(screenPoint, _uiHits);
        if (Tutor.isTutorActive && Tutor.instance is { } tutor)
            _uiHits.Remove(tutor.Object);
        return _uiHits.Count > 0;
    }

    public Vector3 GetPointByMouse() => TryGetGroundPoint(Input.MousePosition, out var point) ? point : Vector3.Zero;

    protected override void OnCreate()
    {
        _cam = Camera.Main!;
        _cameraManager = _cam.GetInParent<CameraManager>()!;
        _zoom = _zoomUndo = _cameraManager.zoom;
        isMouseDown = isFreeze = false;
        CameraEvents.CameraZoom.Subscribe(SetZoom);
        CameraEvents.CameraZoomUndo.Subscribe(SetZoomUndo);
        CameraEvents.InputCameraLayerSet.Subscribe(InputCameraLayerSet);
        CameraEvents.InputCameraLayerSet.Send(0f, new Vector3(7, 0, 6));
    }

    protected override void Update()
    {
        var canMove = CanMoveMap;
        var isOverUI = IsOverUI();
        if (canMove)
            PanByKeys();
        UpdateZoom(canMove, isOverUI);
        _cameraManager.zoom = _zoom;

        if (!_zooming && Input.TouchCount < 2)
            FollowPress(canMove, isOverUI);
        if (Input.MouseUp)
            isMouseDown = isFreeze = false;

        var target = Marker.Position;
        Marker.Position = Vector2.Clamp(target.XZ, Vector2.Zero, PanLimit).ToXZ(target.Y);
    }

    private static float Axis(Key negative, Key positive) =>
        (Input.KeyHeld(positive) ? 1 : 0) - (Input.KeyHeld(negative) ? 1 : 0);

    private void PanByKeys()
    {
        var direction = KeyboardPan;
        if (direction == Vector3.Zero || PopupManager.IsAnyPopupOpen(false))
            return;
        _cameraManager.FollowMarker();
        Marker.Position += direction * (-_cameraManager.zoom * Time.Delta);
    }

    private void UpdateZoom(bool canMove, bool isOverUI)
    {
        if (Input.TouchCount == 0 || !canMove)
        {
            _zooming = false;
            _delta = Vector3.Zero;
        }
        if (!canMove)
            return;

        if (Input.TouchCount == 2 && !isOverUI)
        {
            var (first, second) = (Input.GetTouch(0), Input.GetTouch(1));
            var before = Vector2.Distance(first.Position - first.Delta, second.Position - second.Delta);
            ZoomBy((Vector2.Distance(first.Position, second.Position) - before) / PinchPixelsPerUnit);
            _zooming = true;
        }
        else if (Input.Wheel != 0 && _cam.Object.IsActive && !PopupManager.IsAnyPopupOpen(false))
        {
            ZoomBy(Input.Wheel * ZoomPerWheelNotch);
        }
    }

    private void ZoomBy(float amount) => _zoom = Maths.Clamp(_zoom + amount, -ZOOM_MIN, -ZOOM_MAX);

    // The interface keeps presses and taps from the map, but a drag that has begun passes under it.
    private void FollowPress(bool canMove, bool isOverUI)
    {
        if (Input.MouseDown)
        {
            isMoved = false;
            _mouseDown = _mouseCurrent = Input.MousePosition;
            if (!isOverUI)
            {
                MoveCameraBegin();
                SelectBegin();
            }
        }
        if (!isMouseDown)
            return;

        if (Input.MouseHeld)
            MoveCameraProgress(canMove);
        if (!Input.MouseUp)
            return;

        // A hand can slip just as it lets go. The interface takes that for a drag, so a second click would count anew, and
        // press what a tap had opened.
        isMoved |= canMove && Vector2.Distance(_mouseDown, Input.MousePosition) >= Pointer.DragThreshold;
        if (!isOverUI)
            SelectEnd();
        MoveCameraEnd();
    }

    private void MoveCameraBegin()
    {
        isMouseDown = true;
        _cameraManager.SetDefaultCameraTarget();
    }

    private void MoveCameraProgress(bool canMove)
    {
        if (TryGetGroundPoint(_mouseCurrent, out var before) && TryGetGroundPoint(Input.MousePosition, out var now))
        {
            CurrentPoint = now;
            _delta = (before - now).WithY(0);
            if (canMove && !isFreeze)
                Marker.Position += _delta;
        }
        _mouseCurrent = Input.MousePosition;
        isMoved |= canMove && Vector2.Distance(_mouseDown, _mouseCurrent) > TapSlack;
    }

    private void MoveCameraEnd()
    {
        if (isMoved && !isFreeze)
            Marker.Position += _delta * FlingFactor;
    }

    // Squads that share a hex stand in one place, and the one that is selected may be behind.
    private void SelectBegin()
    {
        FindObjects();
        foreach (var hit in _hits)
            WorldEvents.MapObjectDown.Send(hit.Object.Parent!);
    }

    private void SelectEnd()
    {
        // A double click would put away the menu that has just come, or choose the hero beside its hex.
        if (Pointer.IsDoubleClick)
            return;
        if (isMoved)
        {
            Pointer.ForgetPress();
            return;
        }
        FindObjects();
        if (_hits.Count == 0)
        {
            if (TryGetGroundPoint(Input.MousePosition, out var point))
                ClickOnGround(point);
            return;
        }
        var tapped = _hits[0].Object.Parent!;

        // An enemy's figure stands for his hex.
        if (tapped.Get<Squad>() is { data.playerID: > Owners.Human } enemy)
            ClickOnGround(MapHexBasis.GetPosition(enemy.position));
        else
            WorldEvents.MapObjectUp.Send(tapped);
    }

    private void ClickOnGround(Vector3 point)
    {
        testClickPoint.Position = point;
        WorldEvents.ClickGround.Send(point);
    }

    /// <summary>Fills the hits with what stands under the pointer; what can't be selected doesn't hide its hex.</summary>
    private void FindObjects()
    {
        _hits.Clear();
        if (CanSelectObjects)
            Physics.RaycastAll(_cam.ScreenPointToRay(Input.MousePosition), _hits, MapObjectsMask);
    }

    private bool TryGetGroundPoint(Vector2 screenPoint, out Vector3 point) =>
        _cam.ScreenPointToRay(screenPoint).HitPlane(new Vector3(0, _groundHeight, 0), Vector3.UnitY, out point);
}
