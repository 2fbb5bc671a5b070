/*
 * Filters a renderer's drawing by camera. While the component is enabled, its Draw method stands
 * in as the renderer's interceptor and passes the call on only for a camera that IsSelected
 * accepts. The two events bracket each drawing that passes and stay silent for refused cameras.
 */
namespace Hexhold.App;

/// <summary>Shows the object's renderer to one camera only.</summary>
public sealed class RenderBySelectedCamera : Component
{
    public Select _selectCamera;
    public Camera? _camera;
    public float _cameraDepth;
    public string _cameraTag = "";
    public string _cameraName = "";

    private Renderer? _renderer;

    public event Action? onBeforeRender;
    public event Action? onAfterRender;

    public enum Select
    {
        ByReference,
        ByDepth,
        ByTag,
        ByName,
    }

    protected override void OnStart()
    {
        if (_selectCamera == Select.ByTag && _cameraTag.Length == 0)
            Log.Error("Tag cannot be empty.");
    }

    protected override void OnEnable()
    {
        _renderer = Get<Renderer>();
        _renderer?.Interceptor = Draw;
    }

    protected override void OnDisable() => _renderer?.Interceptor = null;

    private void Draw(DrawList list, Camera camera)
    {
        if (!IsSelected(camera))
            return;
        onBeforeRender?.Invoke();
        _renderer!.Draw(list, camera);
        onAfterRender?.Invoke();
    }

    /// <summary>
    /// An empty tag or name matches no camera, so an unset field does not select untagged ones.
    /// Depth is compared exactly, and cameras that share the depth, tag or name are all accepted.
    /// </summary>
    private bool IsSelected(Camera camera) =>
        _selectCamera switch
        {
            Select.ByReference => camera == _camera,
            Select.ByDepth => camera.Depth == _cameraDepth,
            Select.ByTag => _cameraTag.Length > 0 && camera.Object.Tag == _cameraTag,
            _ => _cameraName.Length > 0 && camera.Name == _cameraName,
        };
}
