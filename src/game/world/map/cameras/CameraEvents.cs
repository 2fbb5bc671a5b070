namespace Hexhold.WorldMap;

/// <summary>Where the map's camera looks.</summary>
public static class CameraEvents
{
    public static readonly GameEvent<SceneObject> CameraTarget = new(EventName.CameraTarget);
    public static readonly GameEvent<Vector3> CameraTargetPoint = new(EventName.CameraTargetPoint);

    /// <summary>The zoom, and whether it takes effect at once.</summary>
    public static readonly GameEvent<float, bool> CameraZoom = new(EventName.CameraZoom);
    public static readonly GameEvent CameraZoomUndo = new(EventName.CameraZoomUndo);

    /// <summary>The height of the layer's ground, and where the camera begins.</summary>
    public static readonly GameEvent<float, Vector3> InputCameraLayerSet = new(EventName.InputCameraLayerSet);
}
