namespace Hexhold.WorldMap;

/// <summary>Sizes an orthographic camera for a wide or a squarer screen.</summary>
public sealed class CameraScale : Component
{
    private const float WideAspect = 1.5f;

    public float sizePhone = 12;
    public float sizeTablet = 15;
    public Camera camera = null!;

    protected override void OnStart() =>
        camera.OrthographicSize = (float)Screen.Width / Screen.Height > WideAspect ? sizePhone : sizeTablet;
}
