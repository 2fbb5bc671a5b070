/*
 * Runs the town's camera and remembers its place between visits. OnDestroy keeps the position in a
 * static field, which outlives the scene, and InitForTownScene opens the next visit there.
 */
namespace Hexhold.WorldMap;

/// <summary>The town's camera, which opens where the player last left it.</summary>
public sealed class TownSceneCameraman : CameramanBase
{
    private const float FirstAltitude = 60;

    internal Vector3 _zoomStartXYA = new(0, 0, 80);
    internal Vector3 _zoomEndXYA = new(0, 0, FirstAltitude);
    internal float _zoomDuration = 1.5f;
    internal Ease _zoomEase = Ease.InOutQuad;
    private static VectorXYA _lastCameraXYA;
    private TownSceneContext _context = null!;

    public void InitForTownScene(TownSceneContext context)
    {
        // Set before Init, because IsUserInputEnabled reads it.
        _context = context;
        // Altitude 0 means that no visit has stored a position yet, so the first opens at (0, 0,
        // 60).
        if (_lastCameraXYA.a == 0)
            _lastCameraXYA = new VectorXYA(_lastCameraXYA.xy, FirstAltitude);
        Init();
        SetInitialCameraPosition(_lastCameraXYA);
    }

    public void ZoomCameraOnSceneLoad(Action? onCompleted) =>
        TweenCameraPosition((VectorXYA)_zoomStartXYA, (VectorXYA)_zoomEndXYA, _zoomDuration, _zoomEase, onCompleted);

    protected override bool IsUserInputEnabled() => _context.isUserInputEnabled;

    protected override void OnDestroy() => _lastCameraXYA = cameraXYA;
}
