/*
 * Finds a camera by one of four rules and reuses it until it is destroyed. GetCamera runs the
 * chosen rule only when no live camera is cached; the marker and tag rules go through CameraOn,
 * which warns when the object or its camera is missing.
 */
namespace Hexhold.Tutoring;

/// <summary>A way to find a camera. It keeps the one it found for as long as that exists.</summary>
public sealed class CameraSelector(CameraSelector.CameraTypes selectCamera = default)
{
    public CameraTypes SelectCamera = selectCamera;
    public string CameraMarker = "";
    public string CameraTag = "";

    private Camera? _cam;

    public enum CameraTypes : byte
    {
        MainCamera,
        TutorCamera,
        MarkedCamera,
        TaggedCamera,
    }

    /// <summary>
    /// A null result is not kept, so the next call searches again. Changing the rule, marker or tag
    /// has no effect while the camera already found is alive.
    /// </summary>
    public Camera? GetCamera() =>
        _cam =
            _cam.OrNull()
            ?? SelectCamera switch
            {
                CameraTypes.MainCamera => Camera.Main,
                CameraTypes.TutorCamera => Tutor.tutorCamera,
                CameraTypes.MarkedCamera => CameraOn(
                    TutorHelper.FindMarked(CameraMarker),
                    $"Marker not found: {CameraMarker}",
                    $"Camera not found using marker: {CameraMarker}"
                ),
                CameraTypes.TaggedCamera => CameraOn(
                    FindTagged(),
                    $"Game object not found using tag: {CameraTag}",
                    $"Camera not found on game object with tag: {CameraTag}"
                ),
                _ => throw new NotImplementedException($"{nameof(SelectCamera)}={SelectCamera}"),
            };

    private static Camera? CameraOn(SceneObject? holder, string noHolder, string noCamera)
    {
        var camera = holder?.Get<Camera>();
        if (camera is null)
            Log.Warning($"{nameof(CameraSelector)}: {(holder is null ? noHolder : noCamera)}");
        return camera;
    }

    /// <summary>
    /// Takes the first match, even if it carries no camera and a later one does.
    /// </summary>
    private SceneObject? FindTagged() => Scenes.ActiveObjects().FirstOrDefault(node => node.Tag == CameraTag);
}
