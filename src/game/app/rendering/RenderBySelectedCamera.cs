/*
 * Stands in for another renderer on the same object. OnStart picks that renderer, copies its
 * sorting and switches it off; from then on Draw forwards to it, between the two events, for
 * cameras that pass IsSelected. Without such a renderer nothing is drawn and no event is raised.
 */
namespace Hexhold.App;

/// <summary>Takes over the drawing of the object's renderer, and shows it to one camera only.</summary>
public sealed class RenderBySelectedCamera : Renderer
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

    public override Bounds Bounds => _renderer?.Bounds ?? base.Bounds;

    public override void Draw(DrawList list, Camera camera)
    {
        if (_renderer is null || !IsSelected(camera))
            return;
        onBeforeRender?.Invoke();
        _renderer.Draw(list, camera);
        onAfterRender?.Invoke();
    }

    protected override void OnStart()
    {
        if (_selectCamera == Select.ByTag && _cameraTag.Length == 0)
            Log.Error("Tag cannot be empty.");
        // Leaving itself out matters: Draw would otherwise call itself without end.
        _renderer = Object.GetAll<Renderer>().FirstOrDefault(renderer => renderer != this && renderer.Enabled);
        if (_renderer is null)
            return;
        (SortingLayer, SortingOrder) = (_renderer.SortingLayer, _renderer.SortingOrder);
        _renderer.Enabled = false;
    }

    /// <summary>
    /// An empty tag or name matches no camera, not even one whose own is empty. Depth must be
    /// exactly equal, and a value outside the enum is treated as ByName.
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
