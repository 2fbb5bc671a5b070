namespace Hexhold.WorldMap;

/// <summary>Points to the Town while the camera is lost over the clouds; a click takes it there.</summary>
public sealed class HomePointer : Component
{
    /// <summary>How far from every known hex the camera must be, as a share of its distance from the ground.</summary>
    private const float LostFrom = 0.42f;

    private static readonly Vector2 Orbit = new(620, 300);

    private RectObject _marker = null!;
    private RectObject _arrow = null!;
    private CameraManager? _camera;

    private static Vector3 Home => MapHexBasis.GetPosition(MapLayers.Home);

    public static SceneObject AddTo(RectObject screen)
    {
        var root = screen.AddRect("WayHome");
        var marker = root.AddRect("Marker").Hidden();
        var arrow = marker.AddRect("Arrow");
        arrow.AddImage("Tip", "ui/pointer").At(0, -104);
        marker.AddRoundButton("Home", "icons/town", GoHome, 124, UIColor.Blue);
        return root.Add(new HomePointer { _marker = marker, _arrow = arrow }).Object;
    }

    protected override void LateUpdate()
    {
        _camera = _camera.OrNull() ?? Scenes.Find<CameraManager>();
        _marker.SetActive(_camera != null && WorldStatic.instance is { isInitialized: true } && IsLost(_camera));
        if (!_marker.ActiveSelf)
            return;
        var way = Vector2.Normalize((Home - _camera!.Position).XZ);
        _marker.AnchoredPosition = way * Orbit;

        // The arrow's picture points down.
        _arrow.LocalRotation = Maths.Euler(0, 0, float.RadiansToDegrees(MathF.Atan2(way.X, -way.Y)));
    }

    private static void GoHome() => CameraEvents.CameraTargetPoint.Send(Home);

    private static bool IsLost(CameraManager camera)
    {
        var reach = -camera.zoom * LostFrom;
        foreach (var hex in WorldStatic.GetHexes(MapLayers.World))
        {
            if (Vector2.Distance(hex.Position.XZ, camera.Position.XZ) < reach)
                return false;
        }
        return true;
    }
}
