/*
 * Adds to CameramanBase a flight to a tower and a position that outlives the scene.
 * InitForCampaignMap must run before input is asked about, since that reads the context.
 */
namespace Hexhold.Campaigns;

/// <summary>Flies the camera to towers, and remembers where it stood when the map was last left.</summary>
public sealed class CampaignMapCameraman : CameramanBase
{
    private const float FirstAltitude = 100;
    private const float _zoomStartAltitude = 80;
    private const float _zoomDuration = 1.5f;
    private const Ease _zoomEase = Ease.InOutQuad;

    /// <summary>
    /// Static, so that OnDestroy can leave the position for the next map's cameraman to start from.
    /// </summary>
    private static VectorXYA _lastCameraXYA = new(0, 0, FirstAltitude);

    private CampaignMapContext _context = null!;

    public void InitForCampaignMap(CampaignMapContext context)
    {
        _context = context;
        Init();
        SetInitialCameraPosition(_lastCameraXYA);
    }

    public void ZoomCamera(Vector3 targetPosition, Action? onCompleted) =>
        ZoomCamera(_cameraAnchor.Position, targetPosition, onCompleted);

    /// <summary>
    /// Only x and y of the points count. The flight starts at altitude 80, whatever the present one
    /// is, and ends at the default altitude.
    /// </summary>
    public void ZoomCamera(Vector3 startPosition, Vector3 targetPosition, Action? onCompleted) =>
        TweenCameraPosition(
            new VectorXYA(startPosition.XY, _zoomStartAltitude),
            new VectorXYA(targetPosition.XY, _params.defaultAltitude),
            _zoomDuration,
            _zoomEase,
            onCompleted
        );

    protected override bool IsUserInputEnabled() => _context.isUserInputEnabled;

    protected override void OnDestroy() => _lastCameraXYA = cameraXYA;
}
